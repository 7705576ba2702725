/*
 * Ties camp progress in the game state to rewards and analytics, which it reaches through the
 * references given at construction.
 */
#pragma once

#include "metagame/rules/missions/IDazuCampMissionProgressService.h"

namespace rooftop {

class ICashFlowAnalyticSender;
class IContentService;
class IGameStateStorage;

class DazuCampMissionProgressService final : public IDazuCampMissionProgressService
{
public:
	DazuCampMissionProgressService(IGameStateStorage& storage, IContentService& contents,
		ICashFlowAnalyticSender& cashFlow)
		: _storage(storage), _contents(contents), _cashFlow(cashFlow) {}

	const List<int>& CompletedMissions() const override;
	void CompleteMission(int missionIndex, const Contents& reward) override;
	void RestoreAllMissions() override;

private:
	// None of the three services is owned, so they must outlive this object.
	IGameStateStorage& _storage;
	IContentService& _contents;
	ICashFlowAnalyticSender& _cashFlow;
};

} // namespace rooftop
