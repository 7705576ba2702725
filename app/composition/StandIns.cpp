#include "app/composition/StandIns.h"

#include "app/composition/WindowStandIns.h"
#include "app/testing/ITestScenarioService.h"
#include "base/container/Container.h"
#include "game/analytics/IANRCheatOptions.h"
#include "game/flow/ISceneService.h"
#include "game/interactions/ITriggerableActionsQueueController.h"
#include "game/missions/IPortalMissionDatabase.h"
#include "metagame/rules/missions/ICampaignMissionDataProvider.h"

namespace rooftop {

namespace {

struct NoMission final : ICampaignMissionDataProvider, ISceneService
{
	bool IsBoss() const override { return false; }
	bool HasCompleteScreen() const override { return false; }
	MissionChainId ChainId() const override { return {}; }
	Contents GetReward(bool) const override { return {}; }
	bool IsNeedReload(int) const override { return false; }
	SceneId CurrentSceneId() const override { return SceneId("Street"); }
	SceneId CurrentMissionSceneId() const override { return SceneId("Street"); }
	SceneId GetCampaignMissionSceneId(int) const override { return SceneId("Street"); }
};

struct NoPortals final : IPortalMissionDatabase
{
	const List<std::shared_ptr<const PortalMissionDatabaseEntity>>& Get(SceneId) const override { return None; }

	List<std::shared_ptr<const PortalMissionDatabaseEntity>> None;
};

struct NoActions final : ITriggerableActionsQueueController
{
	void ClearActions(TriggerableActionTriggerType) override {}
	Flow<> TriggerAsync(TriggerableActionTriggerType) override { co_return; }
	void Trigger(TriggerableActionTriggerType) override {}
	void RegisterAction(TriggerableActionTriggerType, MakeAction) override {}
};

struct NoTests final : ITestScenarioService, IANRCheatOptions
{
	bool GenerateANROnAppPause() const override { return false; }
	void GenerateANR() override {}
	bool CanRunTestScenario() const override { return false; }
	Flow<> RunTestScenario() override { co_return; }
};

} // namespace

void BindStandIns(Container& container)
{
	container.Bind<NoMission>().As<ICampaignMissionDataProvider, ISceneService>().Single();
	container.Bind<NoPortals>().As<IPortalMissionDatabase>().Single();
	container.Bind<NoActions>().As<ITriggerableActionsQueueController>().Single();
	container.Bind<WindowStandIns>().Single().NonLazy();
	container.Bind<NoTests>().As<ITestScenarioService, IANRCheatOptions>().Single();
}

} // namespace rooftop
