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
	Flow<> StartMission(MissionChainId) override { co_return; }
	Flow<> DestroyCurrentMission() override { co_return; }
	const IMissionChainDatabaseEntry* CurrentChain() const override { return nullptr; }
	int CurrentMissionIndex() const override { return 0; }
	const SideMissionDatabaseEntry* CurrentSideMission() const override { return nullptr; }
	std::vector<MissionChainId> GetCompletedSideMissionChainIds() const override { return {}; }
	void CompleteCurrentSideMissionByCheats() override {}
};

struct NoEncounters final : IEncounterMissionInfoProvider, IEncounterMissionService, IEncounterMissionCheatService
{
	std::shared_ptr<const IMissionInfo> CurrentMissionInfo() const override { return nullptr; }
	std::optional<EncounterStatus> CurrentEncounterStatus() const override { return std::nullopt; }
	Flow<> StartSpawnProcess() override { co_return; }
	void StopSpawnProcess() override {}
	void SkipCurrentMission(EncounterSkipReason) override {}
	void FailCurrentMission(EncounterFailReason) override {}
	Flow<> DestroyCurrentMission() override { co_return; }
	Flow<> ForceDestroyMissions() override { co_return; }
	Flow<bool> TrySpawn() override { co_return false; }
	float GetNewEncounterTimer() const override { return 0; }
	float GetSkipEncounterTimer() const override { return 0; }
	Flow<> SpawnByCheats(std::shared_ptr<const IMissionInfo>) override { co_return; }
	void TryCompleteCurrentEncounterByCheats() override {}
};

struct NoCamps final : IDazuCampMissionInfoProvider, IDazuCampMissionCheatService
{
	std::shared_ptr<const IMissionInfo> CurrentMissionInfo() const override { return nullptr; }
	std::optional<DazuCampStatus> CurrentCampStatus() const override { return std::nullopt; }
	void CompleteCurrentCampByCheats() override {}
	void RestoreAllCampsByCheats() override {}
};

struct NoPortals final : IPortalMissionInfoProvider, IPortalMissionCheatService
{
	std::shared_ptr<const IMissionInfo> CurrentMissionInfo() const override { return nullptr; }
	void TryActivateMissionByCheats(int) override {}
	Flow<> TryCompleteCurrentMissionByCheats() override { co_return; }
};

struct NoEventMissions final : IEventMissionInfoProvider, IEventMissionProvider, IEventMissionService,
	IEventMissionCheatService
{
	std::vector<std::shared_ptr<const IMissionInfo>> MissionInfos() const override { return {}; }
	EventMissionId GetEventMissionIdByMissionInfo(const IMissionInfo&) const override { return {}; }
	bool HasAvailableMissions(const EventMissionId&) const override { return false; }
	void Enable() override {}
	void TryActivateMission() override {}
	Flow<> Clear(EventMissionFailReason) override { co_return; }
	Flow<> TryActivateMissionByCheats(EventMissionId, int) override { co_return; }
	Flow<> TryCompleteMissionByCheats(EventMissionId) override { co_return; }
};

struct NoArenaMissions final : IArenaMissionInfoProvider, IArenaMissionLoopProvider, IArenaMissionService,
	IArenaMissionCheatService
{
	std::shared_ptr<const IMissionInfo> CurrentMissionInfo() const override { return nullptr; }
	float CurrentMissionStartTime() const override { return -1; }
	Ref<IMissionLoop> CurrentMissionLoop() const override { return {}; }
	Flow<> StartMission() override { co_return; }
	void TryFailCurrentMission(ArenaMissionFailReason) override {}
	Flow<> DestroyCurrentMission() override { co_return; }
	void SetLevelByCheat(const ArenaId&, int) override {}
	void TryCompleteCurrentMissionByCheats() override {}
	void ResetProgress(const ArenaId&) override {}
};

} // namespace

void BindPlayStandIns(Container& container)
{
	container.Bind<NoSideMissions>()
		.As<ISideMissionInfoProvider, ISideMissionLoopProvider, ISideMissionService, ISideMissionDataProvider,
			ISideMissionProvider, ISideMissionCheatService>()
		.Single();
	container.Bind<NoEncounters>()
		.As<IEncounterMissionInfoProvider, IEncounterMissionService, IEncounterMissionCheatService>()
		.Single();
	container.Bind<NoCamps>().As<IDazuCampMissionInfoProvider, IDazuCampMissionCheatService>().Single();
	container.Bind<NoPortals>().As<IPortalMissionInfoProvider, IPortalMissionCheatService>().Single();
	container.Bind<NoEventMissions>()
		.As<IEventMissionInfoProvider, IEventMissionProvider, IEventMissionService, IEventMissionCheatService>()
		.Single();
	container.Bind<NoArenaMissions>()
		.As<IArenaMissionInfoProvider, IArenaMissionLoopProvider, IArenaMissionService, IArenaMissionCheatService>()
		.Single();
}

} // namespace rooftop
