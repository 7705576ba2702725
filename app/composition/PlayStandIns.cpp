#include "app/composition/StandIns.h"

#include "base/container/Container.h"
#include "game/analytics/AnalyticUtility.h"
#include "game/analytics/IHeroSwitchAnalyticsService.h"
#include "game/analytics/ILevelAnalyticService.h"
#include "game/analytics/LevelPlayAction.h"
#include "game/city/IHeroBoxService.h"
#include "game/missions/IEventMissionProvider.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/ISideMissionProvider.h"
#include "game/missions/ISideMissions.h"
#include "game/missions/MissionProviders.h"
#include "metagame/config/heroes/HeroBoxConfig.h"
#include "metagame/config/heroes/IHeroBoxConfiguration.h"

#include <algorithm>

namespace rooftop {

namespace {

// Only the campaign is played.
struct NoMissions final : ISideMissionInfoProvider, IEncounterMissionInfoProvider, IDazuCampMissionInfoProvider,
	IPortalMissionInfoProvider, IEventMissionInfoProvider, IArenaMissionInfoProvider,
	ISideMissionLoopProvider, IArenaMissionLoopProvider, ISideMissionDatabase, ISideMissionService,
	ISideMissionDataProvider, IEventMissionProvider
{
	std::shared_ptr<const IMissionInfo> CurrentMissionInfo() const override { return nullptr; }
	std::vector<std::shared_ptr<const IMissionInfo>> MissionInfos() const override { return {}; }
	float CurrentMissionStartTime() const override { return -1; }
	Ref<IMissionLoop> CurrentMissionLoop() const override { return {}; }
	const SceneId& DefaultScene() const override { return City; }
	const IMissionChainDatabaseEntry* FindChain(const MissionChainId&) const override { return nullptr; }
	Flow<> StartMission(MissionChainId) override { co_return; }
	Flow<> DestroyCurrentMission() override { co_return; }
	const IMissionChainDatabaseEntry* CurrentChain() const override { return nullptr; }
	int CurrentMissionIndex() const override { return 0; }
	bool HasAvailableMissions(const EventMissionId&) const override { return false; }

	SceneId City{"City"};
};

// None stands in the city.
struct NoHeroBoxes final : IHeroBoxService
{
	explicit NoHeroBoxes(const IHeroBoxConfiguration& boxes) : Boxes(boxes) {}

	bool IsCharacterAvailableInHeroBox(const CharacterId& characterId) const override
	{
		return std::ranges::any_of(Boxes.GetAllInfo(), [&](const auto& box) { return box->CharacterId == characterId; });
	}
	Ref<IHeroBox> FindHeroBox(const CharacterId&) const override { return {}; }

	const IHeroBoxConfiguration& Boxes;
};

struct NoSideMissions final : ISideMissionProvider
{
	const SideMissionDatabaseEntry* CurrentSideMission() const override { return nullptr; }
	std::vector<MissionChainId> GetCompletedSideMissionChainIds() const override { return {}; }
};

// Nobody counts yet who played and with which skills.
struct LevelReports final : ILevelAnalyticService, IHeroSwitchAnalyticsService
{
	LevelReports(const AnalyticUtility& reports, const ICurrentMissionLoopProvider& loops)
		: Reports(reports), Loops(loops) {}

	void SendLevelEvent(LevelPlayAction action, const std::string& reason,
		const PerformanceTrackingData* performance) override
	{
		const Ref<IMissionLoop> loop = Loops.CurrentMissionLoop();
		if (action == LevelPlayAction::Start)
			Reports.SendLevelStarted({});
		else if (action == LevelPlayAction::Accept)
			Reports.SendLevelAccepted();
		else if (loop && action == LevelPlayAction::Complete)
			Reports.SendLevelCompleted(*loop, {}, performance, {}, {});
		else if (loop)
			Reports.SendLevelFailed(reason, *loop, {}, performance, {});
	}
	void SendCutsceneStartedEvent(const std::string& cutsceneId) override { Reports.SendCutsceneStarted(cutsceneId); }
	void RegisterHeroSwitch(HeroSquadMemberSelectType) override {}

	const AnalyticUtility& Reports;
	const ICurrentMissionLoopProvider& Loops;
};

} // namespace

void BindPlayStandIns(Container& container)
{
	container.Bind<NoMissions>()
		.As<ISideMissionInfoProvider, IEncounterMissionInfoProvider, IDazuCampMissionInfoProvider,
			IPortalMissionInfoProvider, IEventMissionInfoProvider, IArenaMissionInfoProvider,
			ISideMissionLoopProvider, IArenaMissionLoopProvider, ISideMissionDatabase, ISideMissionService,
			ISideMissionDataProvider, IEventMissionProvider>()
		.Single();
	container.Bind<LevelReports>().As<ILevelAnalyticService, IHeroSwitchAnalyticsService>().Single();
	container.Bind<NoHeroBoxes>().As<IHeroBoxService>().Single();
	container.Bind<NoSideMissions>().As<ISideMissionProvider>().Single();
}

} // namespace rooftop
