#pragma once

namespace rooftop {

class Animator;
class Component;
class SceneObject;
class TimelinePlayer;

namespace CutsceneRebindUtility {

// The first track that acts on the proxy acts on its replacement from now on.
void Rebind(TimelinePlayer& timeline, const SceneObject& proxy, SceneObject& replacement);
void Rebind(TimelinePlayer& timeline, const Component& proxy, Component& replacement);

// Adds an animator if the object has none.
Animator& GetObjectAnimator(SceneObject& object);

} // namespace CutsceneRebindUtility

} // namespace rooftop
