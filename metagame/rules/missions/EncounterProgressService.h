/*
 * Joins the encounter counters with rewards, unlock parts and cash analytics, all through
 * references that must outlive the service.
 */
#pragma once

#include "metagame/rules/missions/IEncounterProgressService.h"

namespace rooftop {

class ICashFlowAnalyticSender;
class ICharacterUnlockPartsApplier;
class IContentService;
class IEncounterProgressProvider;
class IGameStateStorage;

class EncounterProgressService final : public IEncounterProgressService
{
public:
	EncounterProgressService(IGameStateStorage& storage, const IEncounterProgressProvider& progress,
		IContentService& contents, ICharacterUnlockPartsApplier& unlockParts, ICashFlowAnalyticSender& cashFlow)
		: _storage(storage), _progress(progress), _contents(contents), _unlockParts(unlockParts), _cashFlow(cashFlow) {}

	// Changes only with an activation, so it stays the same while one encounter is played and
	// completed.
	int CurrentEncounterActivationId() const override;
	void ActivateEncounter() override;
	void CompleteEncounter(bool hasCompleteScreen, const Contents& reward) override;

private:
	IGameStateStorage& _storage;
	// Const does not make the progress read-only: Get is a const method, but the object it answers
	// writes to the shared state.
	const IEncounterProgressProvider& _progress;
	IContentService& _contents;
	ICharacterUnlockPartsApplier& _unlockParts;
	ICashFlowAnalyticSender& _cashFlow;
};

} // namespace rooftop
