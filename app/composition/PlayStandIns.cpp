/*
 * Fills the side mission interfaces with one object without state, which reports no mission and
 * does nothing when told to start or end one. BindPlayStandIns puts it behind six interfaces, so
 * code that asks for one of them gets an answer and needn't know that there are no side missions.
 */
#include "app/composition/StandIns.h"

#include "base/container/Container.h"
#include "base/ids/EventMissionId.h"
#include "game/missions/IEventMissionProvider.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/ISideMissionProvider.h"
#include "game/missions/ISideMissions.h"
#include "game/missions/MissionCheats.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/MissionServices.h"

namespace rooftop {

namespace {

// Only the campaign is played. Who builds another family takes its part out, and the line that binds it.
struct NoSideMissions final : ISideMissionInfoProvider, ISideMissionLoopProvider, ISideMissionService,
	ISideMissionDataProvider, ISideMissionProvider, ISideMissionCheatService
{
	std::shared_ptr<const IMissionInfo> CurrentMissionInfo() const override { return nullptr; }
	Ref<IMissionLoop> CurrentMissionLoop() const override { return {}; }
	// The bare co_return makes this a coroutine that ends without starting anything, so a caller
	// who waits for it goes on.
	Flow<> StartMission(MissionChainId) override { co_return; }
	Flow<> DestroyCurrentMission() override { co_return; }
	const IMissionChainDatabaseEntry* CurrentChain() const override { return nullptr; }
	// The 0 doesn't say that a mission exists; the null from CurrentChain tells that there is
	// none.
	int CurrentMissionIndex() const override { return 0; }
	const SideMissionDatabaseEntry* CurrentSideMission() const override { return nullptr; }
	std::vector<MissionChainId> GetCompletedSideMissionChainIds() const override { return {}; }
	void CompleteCurrentSideMissionByCheats() override {}
};

} // namespace

void BindPlayStandIns(Container& container)
{
	container.Bind<NoSideMissions>()
		.As<ISideMissionInfoProvider, ISideMissionLoopProvider, ISideMissionService, ISideMissionDataProvider,
			ISideMissionProvider, ISideMissionCheatService>()
		.Single();
}

} // namespace rooftop
