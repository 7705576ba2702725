#include "app/composition/StandIns.h"

#include "app/composition/WindowStandIns.h"
#include "app/testing/IDebugOptionsPanel.h"
#include "app/testing/ITestScenarioService.h"
#include "base/container/Container.h"
#include "game/analytics/IANRCheatOptions.h"
#include "game/missions/IPortalMissionDatabase.h"
#include "game/units/ISkillEnergyCheatOptions.h"

namespace rooftop {

namespace {

struct NoPortals final : IPortalMissionDatabase
{
	const List<std::shared_ptr<const PortalMissionDatabaseEntity>>& Get(SceneId) const override { return None; }

	List<std::shared_ptr<const PortalMissionDatabaseEntity>> None;
};

struct NoTests final : ITestScenarioService, IDebugOptionsPanel, ISkillEnergyCheatOptions, IANRCheatOptions
{
	bool GenerateANROnAppPause() const override { return false; }
	void GenerateANR() override {}
	bool UnlimitedSkillEnergy() const override { return false; }
	bool CanRunTestScenario() const override { return false; }
	Flow<> RunTestScenario() override { co_return; }
	void AddOptionContainer(ICheatOptions&) override {}
};

} // namespace

void BindStandIns(Container& container)
{
	container.Bind<NoPortals>().As<IPortalMissionDatabase>().Single();
	container.Bind<WindowStandIns>().Single().NonLazy();
	container.Bind<NoTests>()
		.As<ITestScenarioService, IDebugOptionsPanel, ISkillEnergyCheatOptions, IANRCheatOptions>()
		.Single();
}

} // namespace rooftop
