#pragma once

#include "engine/scene/Component.h"
#include "ui/tutorials/TutorialTargetObjectTag.h"

namespace rooftop {

class AnimationPlayer;
class Canvas;
class ITutorialObjects;

// A part of a window that lessons can point at.
class TutorialTargetObjectView : public Component
{
public:
	rooftop::TutorialTargetObjectTag TutorialTargetObjectTag{};
	Ref<SceneObject> GameObject;    // where the arrow points to; by default this object
	Ref<AnimationPlayer> Animation; // moves while it is pointed at; may be missing
	Ref<rooftop::Canvas> Canvas;    // lifts it above the others; may be missing

	void Construct(ITutorialObjects& objects);

	SceneObject& Target() const { return GameObject ? *GameObject : Object(); }

	void PlayAnimation();
	void StopAnimation();
	void LayerChange(bool isUp);

	// Which lesson is due, and at what it points, may depend on what can be seen.
	void WhenEnabled() override { FollowChange(); }
	void WhenDisabled() override { FollowChange(); }

	DESCRIBED(TutorialTargetObjectView)

private:
	void FollowChange();

	ITutorialObjects* _objects = nullptr;
};

} // namespace rooftop
