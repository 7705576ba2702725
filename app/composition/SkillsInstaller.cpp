/*
 * Registers the factory of skills, the search for targets, the summons and what spawns and places
 * webs. Settings come in two ways: through BindConfig, or fetched by name from the assets and
 * bound as instances. The latter happens at once, so the assets must be available when BindSkills
 * runs.
 */
#include "app/composition/SkillsInstaller.h"

#include "app/composition/BindConfig.h"
#include "engine/assets/Assets.h"
#include "game/skills/SkillEnergySettings.h"
#include "game/skills/WebInteractionConfig.h"
#include "game/skills/gadgets/SummonsManager.h"
#include "game/skills/launch/SkillsFactory.h"
#include "game/skills/search/TargetSelector.h"
#include "game/skills/SwingDebugSettings.h"
#include "game/skills/webs/MathWebSpawner.h"
#include "game/skills/webs/WebHandle.h"
#include "game/skills/webs/WebHandlesScanner.h"
#include "game/skills/webs/WebPositionProvider.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/skills/ISkillProvider.h"

namespace rooftop {

void BindSkills(Container& container)
{
	BindConfig<SkillEnergySettings>(container).As<ISkillEnergySettings>();
	container.Bind<SkillsFactory>().As<ISkillsFactory>().Single();
	container.Bind<SummonsManager>().As<ISummonsManager>().Single();
	container.Bind<TargetSelector>().As<ITargetSelector>().Single();
	// Binds what Get returns, as it is, whereas WebInteractionConfig below is dereferenced first
	// and bound as the object itself. Constructors must ask for each in the form bound here.
	container.BindInstance(Assets::Current().Get<MathWebSpawnerSettings>("Webs"));
	container.Bind<MathWebSpawner>().As<IWebSpawner>().Single();
	container.BindInstance(*Assets::Current().Get<WebInteractionConfig>("WebInteraction"));
	container.Bind<WebHandlesProvider>().As<IWebHandlesProvider>().Single();
	container.Bind<WebPositionProvider>().As<IWebPositionProvider>().Single();
	container.Bind<WebHandlesScanner>().As<IWebHandlesScanner>().Single();
	container.Bind<SwingDebugSettings>().Single();
}

} // namespace rooftop
