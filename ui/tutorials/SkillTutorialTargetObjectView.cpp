/*
 * Registers its scene object under a tag with the registry that tutorials look in. Construct reads
 * the tag at once, so it has to be set before that call.
 */
#include "ui/tutorials/SkillTutorialTargetObjectView.h"

#include "base/container/Container.h"
#include "engine/assets/ContentRule.h"
#include "engine/scene/SceneObject.h"
#include "ui/tutorials/ITutorialTargetObjectRegistry.h"

namespace rooftop {

DESCRIBE_DERIVED(SkillTutorialTargetObjectView, Component, TutorialTargetObjectTag)
RULE(SkillTutorialTargetObjectView, TutorialTargetObjectTag, Defines("registered object"))

void SkillTutorialTargetObjectView::Construct(ITutorialTargetObjectRegistry& registry)
{
	registry.RegisterGameObject(TutorialTargetObjectTag, Object());
}

} // namespace rooftop
