/*
 * Builds the character selection scene: a camera, then the effects, then the object whose
 * controller runs it.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The account's characters on their stands.</summary>
static class CharSelectScene
{
    internal static void Build()
    {
        new SceneObject("Main Camera").Add<Camera>();
        EffectsRunner.Start();
        new SceneObject("CharSelect").Add<CharSelectSceneController>();
    }
}
