/*
 * Takes an encounter from start to completion: a start is counted and saved, while a completion is
 * counted, reported to the cash analytics and paid out.
 */
#include "metagame/rules/missions/EncounterProgressService.h"

#include "metagame/rules/analytics/ICashFlowAnalyticSender.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/ICharacterUnlockPartsApplier.h"
#include "metagame/rules/missions/EncounterProgress.h"
#include "metagame/rules/missions/IEncounterProgressProvider.h"
#include "metagame/rules/rewards/IContentService.h"

namespace rooftop {

int EncounterProgressService::CurrentEncounterActivationId() const { return _progress.Get().ActivationId(); }

void EncounterProgressService::ActivateEncounter()
{
	// The wrapper is a temporary, but it shares its state with the storage, so the count remains
	// for Save to write.
	_progress.Get().ActivateEncounter();
	_storage.Save();
}

void EncounterProgressService::CompleteEncounter(bool hasCompleteScreen, const Contents& reward)
{
	_progress.Get().CompleteEncounter();
	_cashFlow.EarnedFromEncounterComplete(reward);
	_contents.ApplyContent(reward);
	// Unlock parts are applied only where there is a complete screen, and after the reward.
	if (hasCompleteScreen)
		_unlockParts.ApplyUnlockParts();
}

} // namespace rooftop
