#include "game/interactions/TutorialConfiguration.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "game/interactions/IActionConfig.h"
#include "metagame/config/conditions/IConditionConfig.h"

namespace rooftop {

DESCRIBE(SkillTutorialStep, Name, ActivationConditions, CompletionConditions, ActivateActions, CompleteActions)
DESCRIBE(SkillTutorialSequence, Id, Steps, CompleteConditions, FailActions, CompleteActions)
DESCRIBE(SkillTutorialConfiguration, TutorialSequences)
DESCRIBE(TutorialConfiguration, Skills)

void SkillTutorialSequence::Check() const
{
	if (Steps.IsEmpty())
		throw ConfigurationException(Format("The tutorial {0} has no steps.", Id));
}

} // namespace rooftop
