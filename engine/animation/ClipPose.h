#pragma once

#include "engine/animation/AnimationClip.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

// What a clip moves below the object that plays it, found once.
class ClipPose
{
public:
	ClipPose(std::shared_ptr<const AnimationClip> clip, SceneObject& player);

	const AnimationClip& Clip() const { return *_clip; }
	void Show(float time) const;

private:
	struct MemberPlace
	{
		Ref<rooftop::Component> Component;
		float* Value = nullptr;
	};

	Ref<SceneObject> FindObject(const std::string& path, SceneObject& player) const;
	MemberPlace FindMember(const MemberCurve& curve, SceneObject& player) const;
	void LogMissing(std::string_view what, const SceneObject& object) const;

	std::shared_ptr<const AnimationClip> _clip;
	std::vector<Ref<SceneObject>> _objects; // in the order of the clip's curves
	std::vector<MemberPlace> _members;
};

} // namespace rooftop
