/*
 * Adds the rules for characters, gadgets, skills and skins to a test container, with the
 * metagame's own classes and no fakes. Each class is registered as Single and is reached through
 * an interface, so a test or another rule never has to name the implementation. Two bindings
 * differ from the plain pattern: one class answers to two interfaces, and one is registered under
 * an interface that BindTracks uses as well.
 */
#include "base/container/Container.h"
#include "metagame/rules/gadgets/GadgetFactory.h"
#include "metagame/rules/gadgets/GadgetProvider.h"
#include "metagame/rules/gadgets/GadgetService.h"
#include "metagame/rules/heroes/CharacterFactory.h"
#include "metagame/rules/heroes/CharacterProvider.h"
#include "metagame/rules/heroes/CharacterService.h"
#include "metagame/rules/heroes/CharacterSetFactory.h"
#include "metagame/rules/heroes/CharacterUnlockPartsApplier.h"
#include "metagame/rules/heroes/CharacterUnlockProvider.h"
#include "metagame/rules/heroes/HeroSquadService.h"
#include "metagame/rules/metrics/IGameMetricConsumer.h"
#include "metagame/rules/skills/CharacterPrioritizedSkillsModel.h"
#include "metagame/rules/skills/CharacterSkillService.h"
#include "metagame/rules/skills/CharacterSkillTreeModel.h"
#include "metagame/rules/skills/GadgetSkillService.h"
#include "metagame/rules/skills/GadgetSkillTreeModel.h"
#include "metagame/rules/skills/SkillFactory.h"
#include "metagame/rules/skills/SkillProvider.h"
#include "metagame/rules/skills/SkillSetProvider.h"
#include "metagame/rules/skins/CharacterSkinGoalFactory.h"
#include "metagame/rules/skins/CharacterSkinService.h"
#include "metagame/rules/skins/CharacterSkinSetProvider.h"
#include "metagame/rules/skins/CharacterSkinUnlockerMetricConsumer.h"
#include "metagame/rules/skins/CharacterSkinUnlockerSetProvider.h"
#include "tests/metagame/rules/TestServices.h"

namespace rooftop {

void BindHeroes(Container& services)
{
	services.Bind<CharacterFactory>().As<ICharacterFactory>().Single();
	services.Bind<CharacterPrioritizedSkillsModel>().As<ICharacterPrioritizedSkillsModel>().Single();
	services.Bind<CharacterProvider>().As<ICharacterProvider>().Single();
	services.Bind<CharacterService>().As<ICharacterService>().Single();
	services.Bind<CharacterSetFactory>().As<ICharacterSetFactory>().Single();
	services.Bind<CharacterSkillService>().As<ICharacterSkillService>().Single();
	services.Bind<CharacterSkillTreeModel>().As<ICharacterSkillTreeModel>().Single();
	services.Bind<CharacterUnlockPartsApplier>().As<ICharacterUnlockPartsApplier>().Single();
	services.Bind<CharacterUnlockProvider>().As<ICharacterUnlockProvider>().Single();
	// One binding carries both interfaces, so the squad service can be asked for by its own
	// interface and also be found among the things that need initializing. Dropping
	// INeedInitialize would still compile here, but the service would no longer be registered for
	// that step.
	services.Bind<HeroSquadService>().As<IHeroesSquadService, INeedInitialize>().Single();

	services.Bind<GadgetFactory>().As<IGadgetFactory>().Single();
	services.Bind<GadgetProvider>().As<IGadgetProvider>().Single();
	services.Bind<GadgetService>().As<IGadgetService>().Single();
	services.Bind<GadgetSkillService>().As<IGadgetSkillService>().Single();
	services.Bind<GadgetSkillTreeModel>().As<IGadgetSkillTreeModel>().Single();
	// Skills have one factory and one pair of providers, with no separate set for characters and
	// gadgets, whose services and tree models are bound apart.
	services.Bind<SkillFactory>().As<ISkillFactory>().Single();
	services.Bind<SkillProvider>().As<ISkillProvider>().Single();
	services.Bind<SkillSetProvider>().As<ISkillSetProvider>().Single();

	services.Bind<CharacterSkinGoalFactory>().As<ICharacterSkinGoalFactory>().Single();
	services.Bind<CharacterSkinService>().As<ICharacterSkinService>().Single();
	services.Bind<CharacterSkinSetProvider>().As<ICharacterSkinSetProvider>().Single();
	services.Bind<CharacterSkinUnlockerSetProvider>().As<ICharacterSkinUnlockerSetProvider>().Single();
	// This interface is shared: BindTracks binds the district progression and battle pass
	// consumers under it too. Code that reports a metric therefore has to expect several consumers
	// and not a single one.
	services.Bind<CharacterSkinUnlockerMetricConsumer>().As<IGameMetricConsumer>().Single();
}

} // namespace rooftop
