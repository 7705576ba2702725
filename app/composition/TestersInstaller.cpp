/*
 * Registers the testers' panel, its pages, the snapshot tools and the scenarios of the test
 * laboratory. BindTestersPanel first calls the two helpers, then binds the panel, its view, the
 * pages and last what watches and runs the panel. Pages and scenarios are gathered by binding many
 * types under one shared interface, so adding one means adding a line, without touching its users.
 */
#include "app/composition/TestersInstaller.h"

#include "app/composition/BindConfig.h"
#include "app/composition/BindLasting.h"
#include "app/testing/CheatPanelService.h"
#include "app/testing/DebugOptionsPanel.h"
#include "app/testing/DebugPanelView.h"
#include "app/testing/DebugPanelVisibilityMonitor.h"
#include "app/testing/lab/TestScenarioService.h"
#include "app/testing/lab/TestScenarios.h"
#include "app/testing/pages/ANRCheatOptions.h"
#include "app/testing/pages/AdCheatOptions.h"
#include "app/testing/pages/CampaignMissionCheatOptions.h"
#include "app/testing/pages/CharacterCheatOptions.h"
#include "app/testing/pages/CharacterSkillsCheatOptions.h"
#include "app/testing/pages/CharacterSkinsCheatOptions.h"
#include "app/testing/pages/CheatOptions.h"
#include "app/testing/pages/DailyRewardCheatOptions.h"
#include "app/testing/pages/DebugMissionCheatOptions.h"
#include "app/testing/pages/FireflyDroneCheatOptions.h"
#include "app/testing/pages/GadgetsCheatOptions.h"
#include "app/testing/pages/GameMetricCheatOptions.h"
#include "app/testing/pages/GameSnapshotsCheatOptions.h"
#include "app/testing/pages/InventoryCheatOptions.h"
#include "app/testing/pages/MissionFamilyCheatOptions.h"
#include "app/testing/pages/OffersCheatOptions.h"
#include "app/testing/pages/PlayerCheatOptions.h"
#include "app/testing/pages/ProgressionCheatOptions.h"
#include "app/testing/pages/ResetGameCheatOptions.h"
#include "app/testing/pages/SceneToolsCheatOptions.h"
#include "app/testing/pages/SettingsCheatOptions.h"
#include "app/testing/pages/SideMissionCheatOptions.h"
#include "app/testing/snapshots/GameSnapshotLoader.h"
#include "app/testing/snapshots/GameSnapshotMediator.h"
#include "app/testing/snapshots/GameSnapshotsProvider.h"
#include "app/testing/snapshots/InputRecorder.h"
#include "app/testing/snapshots/MissionRerun.h"
#include "app/testing/snapshots/ReplayService.h"
#include "app/testing/snapshots/SnapshotRecorder.h"
#include "game/core/GameSnapshotConfiguration.h"

namespace rooftop {

// These are bound by their own types, with no interface between, so they can be replaced only by
// changing the code that names them.
static void BindSnapshots(Container& container)
{
	BindConfig<GameSnapshotConfiguration>(container);
	container.Bind<GameSnapshotsProvider>().Single();
	container.Bind<GameSnapshotLoader>().Single();
	container.Bind<MissionRerun>().Single();
	container.Bind<InputRecorder>().Single();
	container.Bind<SnapshotRecorder>().Single();
	container.Bind<ReplayService>().Single();
	container.Bind<GameSnapshotMediator>().Single();
}

static void BindTestLab(Container& container)
{
	// Three types share ITestScenario, which fits the range of 1 to 3 that the help text in
	// main.cpp gives for --scenario. Whoever adds a fourth has to change that text, too.
	container.Bind<TestScenarioPerformanceCutscene>().As<ITestScenario>().Single();
	container.Bind<TestScenarioFirstLevel>().As<ITestScenario>().Single();
	container.Bind<TestScenarioPerformanceCutsceneNight>().As<ITestScenario>().Single();
	container.Bind<TestScenarioService>().As<ITestScenarioService>().Single();
}

void BindTestersPanel(Container& container)
{
	BindSnapshots(container);
	BindTestLab(container);
	// main.cpp resolves this interface to carry out --option and to print the list for --options,
	// so the binding is needed even when nobody looks at the panel's view.
	container.Bind<DebugOptionsPanel>().As<IDebugOptionsPanel>().Single();
	// The name is a template argument, so it is fixed when the code is compiled. BindLasting
	// returns the binding, to which NonLazy is added because no line here asks for the view.
	BindLasting<DebugPanelView, "TestersPanel">(container).NonLazy();
	// From here to UserSampleCheatOptions every page takes ICheatOptions. A page without its line
	// still compiles, but isn't among those bound for the panel. Put a new one where its options
	// should stand, since moving lines can move options.
	container.Bind<CampaignMissionCheatOptions>().As<ICheatOptions, ICampaignMissionCheatOptions>().Single();
	// The second interface is a narrow way to the same page: code that asks for
	// ISkillEnergyCheatOptions gets the object whose options the testers change. Were it bound as
	// a separate object, the panel would set values that this code never sees.
	container.Bind<CharacterCheatOptions>().As<ICheatOptions, ISkillEnergyCheatOptions>().Single();
	container.Bind<CheatOptions>().As<ICheatOptions, IAnalyticsCheatOptions>().Single();
	container.Bind<ANRCheatOptions>().As<ICheatOptions, IANRCheatOptions>().Single();
	container.Bind<EncountersCheatOptions>().As<ICheatOptions, IEncountersCheatOptions>().Single();
	container.Bind<ANRWatchDogCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<AdCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<ArenaCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<BattlePassCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<CharacterSkillsCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<CharacterSkinsCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<DailyRewardCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<DazuCampCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<DebugMissionCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<DevLoggerCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<DistrictProgressionCheatOptions>().As<ICheatOptions>().Single();
	// Like the first five pages, this one has a second interface; it stands down here for its
	// place in the order, not with its like.
	container.Bind<FireflyDroneCheatOptions>().As<ICheatOptions, IFireflyDroneCheatOptions>().Single();
	container.Bind<EventMissionCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<GadgetsCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<GameMetricCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<GameSnapshotsCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<IndicatorsCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<InventoryCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<LanguageCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<MissionCountersCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<OffersCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<PlayerCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<PlayerStatusIndicatorCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<PortalMissionCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<QualityCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<ResetGameCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<SceneToolsCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<SideMissionCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<UserSampleCheatOptions>().As<ICheatOptions>().Single();
	// Bound under INeedInitialize alone: it is no page, and does its work through being
	// initialized.
	container.Bind<DebugPanelVisibilityMonitor>().As<INeedInitialize>().Single();
	// One object in three roles: others call it as ICheatPanelService, and the same one is
	// initialized and ticked, so its state is shared by all three.
	container.Bind<CheatPanelService>().As<ICheatPanelService, IInitialize, ITick>().Single();
}

} // namespace rooftop
