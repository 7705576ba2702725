#pragma once

namespace rooftop {

class Animator;
class Component;
class SceneObject;
class TimelinePlayer;

namespace CutsceneRebindUtility {

// The first track that acts on the one acts on the other from now on.
void Rebind(TimelinePlayer& timeline, const SceneObject& proxy, SceneObject& replacement);
void Rebind(TimelinePlayer& timeline, const Component& proxy, Component& replacement);

// It has one afterwards.
Animator& GetObjectAnimator(SceneObject& object);

} // namespace CutsceneRebindUtility

} // namespace rooftop
