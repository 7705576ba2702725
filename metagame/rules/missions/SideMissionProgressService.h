/*
 * Declares the side mission service, which joins progress, saving, rewards, part unlocking and
 * cash analytics behind one interface. It keeps no progress of its own: reads and changes go
 * through the provider, and the storage is there to save them.
 */
#pragma once

#include "metagame/rules/missions/ISideMissionProgressService.h"

namespace rooftop {

class ICashFlowAnalyticSender;
class ICharacterUnlockPartsApplier;
class IContentService;
class IGameStateStorage;
class ISideMissionProgressProvider;

class SideMissionProgressService final : public ISideMissionProgressService
{
public:
	// The provider must work on the state of this same storage, or a save would miss the changes
	// made through it. All five objects are held by reference and must outlive the service.
	SideMissionProgressService(IGameStateStorage& storage, const ISideMissionProgressProvider& progress,
		IContentService& contents, ICharacterUnlockPartsApplier& unlockParts, ICashFlowAnalyticSender& cashFlow)
		: _storage(storage), _progress(progress), _contents(contents), _unlockParts(unlockParts), _cashFlow(cashFlow) {}

	MissionChainId LastCompletedChainId() const override;
	MissionChainId LastAcceptedChainId() const override;
	const List<MissionChainId>& ProposedChains() const override;

	void SpawnMission(MissionChainId chainId, int missionIndex) override;
	void CompleteMission(MissionChainId chainId, bool hasCompleteScreen, const Contents& reward) override;
	void SelectChain(MissionChainId chainId) override;
	void SetProposedChains(List<MissionChainId> newProposedChains) override;
	bool CheckChainIsComplete(MissionChainId missionChainId, int chainMissionCount) const override;

private:
	IGameStateStorage& _storage;
	const ISideMissionProgressProvider& _progress;
	IContentService& _contents;
	ICharacterUnlockPartsApplier& _unlockParts;
	ICashFlowAnalyticSender& _cashFlow;
};

} // namespace rooftop
