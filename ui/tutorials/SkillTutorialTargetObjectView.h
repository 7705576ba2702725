#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

class ITutorialTargetObjectRegistry;

// The actions of tutorials find its object by the tag.
class SkillTutorialTargetObjectView : public Component
{
public:
	std::string TutorialTargetObjectTag;

	void Construct(ITutorialTargetObjectRegistry& registry);

	DESCRIBED(SkillTutorialTargetObjectView)
};

} // namespace rooftop
