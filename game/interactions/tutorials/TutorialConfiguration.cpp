/*
 * Lists the fields of the lesson records, both those for skills and those for the meta game, and
 * ties content rules to some of them.
 */
#include "game/interactions/TutorialConfiguration.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/assets/ContentRule.h"
#include "game/interactions/IActionConfig.h"
#include "metagame/config/conditions/ConditionConfigs.h"

namespace rooftop {

DESCRIBE(SkillTutorialStep, Name, ActivationConditions, CompletionConditions, ActivateActions, CompleteActions)
DESCRIBE(SkillTutorialSequence, Id, Steps, CompleteConditions, FailActions, CompleteActions)
DESCRIBE(SkillTutorialConfiguration, TutorialSequences)
DESCRIBE(TutorialStep, ActivationConditions, CompletionConditions, HighlightObject, ArrowPosition, StringParameter,
	IsPointActive)
DESCRIBE(TutorialSequence, Id, ActivationConditions, CompleteConditions, Steps)
RULE(SkillTutorialSequence, Id, DefinesOnly("lesson")) // saved games list the ids of finished lessons
RULE(TutorialSequence, Id, DefinesOnly("lesson"))
DESCRIBE(MetaTutorialConfiguration, TutorialSequences)
DESCRIBE(TutorialConfiguration, Meta, Skills)

RULE(GameObjectActiveConditionConfig, TargetObjectTag, Names("target of lessons"))
static const ContentNames targets("target of lessons", nullptr, [](const AssetLibrary&, ContentNames::Set& names) {
	// The names are taken from the enum's own description, so a tag that is added there becomes a
	// known target without a change here.
	for (const EnumName& target : DescriptionOf<TutorialTargetObjectTag>()->Names)
		names.emplace(target.Name);
});

// Throws for a sequence without steps and names its id. Running code relies on this:
// `SkillTutorialController::Step` indexes `Steps` directly, and in an empty list even index 0
// would be out of range.
void SkillTutorialSequence::Check() const
{
	if (Steps.IsEmpty())
		throw ConfigurationException(Format("The tutorial {0} has no steps.", Id));
}

} // namespace rooftop
