#include "app/composition/TestersInstaller.h"

#include "app/testing/CheatPanelService.h"
#include "app/testing/DebugOptionsPanel.h"
#include "app/testing/DebugPanelVisibilityMonitor.h"
#include "app/testing/pages/CampaignMissionCheatOptions.h"
#include "app/testing/pages/CharacterCheatOptions.h"
#include "app/testing/pages/CharacterSkillsCheatOptions.h"
#include "app/testing/pages/CharacterSkinsCheatOptions.h"
#include "app/testing/pages/CheatOptions.h"
#include "app/testing/pages/DebugMissionCheatOptions.h"
#include "app/testing/pages/GadgetsCheatOptions.h"
#include "app/testing/pages/InventoryCheatOptions.h"
#include "app/testing/pages/PlayerCheatOptions.h"
#include "app/testing/pages/SwingCheatOptions.h"
#include "base/container/Container.h"

namespace rooftop {

void BindTestersPanel(Container& container)
{
	container.Bind<DebugOptionsPanel>().As<IDebugOptionsPanel>().Single();
	container.Bind<CampaignMissionCheatOptions>().As<ICheatOptions, ICampaignMissionCheatOptions>().Single();
	container.Bind<InventoryCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<CharacterCheatOptions>().As<ICheatOptions, ISkillEnergyCheatOptions>().Single();
	container.Bind<CharacterSkillsCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<CharacterSkinsCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<PlayerCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<SwingCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<GadgetsCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<DebugMissionCheatOptions>().As<ICheatOptions>().Single();
	container.Bind<CheatOptions>().As<ICheatOptions, IAnalyticsCheatOptions>().Single();
	container.Bind<DebugPanelVisibilityMonitor>().As<INeedInitialize>().Single();
	container.Bind<CheatPanelService>().As<ICheatPanelService>().Single();
}

} // namespace rooftop
