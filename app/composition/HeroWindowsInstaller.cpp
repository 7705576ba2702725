/*
 * Registers the screen of the heroes: the lasting stands, the services that count upgrades and
 * announce skins, helpers that guide the player, and the mediators behind each part of the screen.
 * Services and helpers come first and the mediators that use them later. Mediators listen rather
 * than being asked for, so those that must hear from the start are marked NonLazy. Since creation
 * then follows the order of binding, that order also decides who hears a change first.
 */
#include "app/composition/HeroWindowsInstaller.h"

#include "app/composition/BindConfig.h"
#include "app/composition/BindLasting.h"
#include "app/windows/ClickSound.h"
#include "app/windows/heroes/AvailableCharacterUpgradesCalculator.h"
#include "app/windows/heroes/CharacterSelectViewMediator.h"
#include "app/windows/heroes/CharacterSkillTreeViewMediator.h"
#include "app/windows/heroes/CharacterSkinNotificationService.h"
#include "app/windows/heroes/CharacterSkinUnlockNotificationService.h"
#include "app/windows/heroes/CharacterUnlockBoost.h"
#include "app/windows/heroes/CharacterUpgradeService.h"
#include "app/windows/heroes/GadgetSelectViewMediator.h"
#include "app/windows/heroes/GadgetSkillTreeViewMediator.h"
#include "app/windows/heroes/HeroBadgesMediator.h"
#include "app/windows/heroes/HeroHuntGuide.h"
#include "app/windows/heroes/PreviewCharacterViewMediator.h"
#include "app/windows/heroes/SkillsScreenViewMediator.h"
#include "app/windows/heroes/SkinCells.h"
#include "app/windows/heroes/SkinGuide.h"
#include "app/windows/heroes/SkinsScreenViewMediator.h"
#include "app/windows/heroes/WaysToHeroes.h"
#include "game/units/stands/CharacterStandProgression.h"
#include "game/units/stands/ProgressionRewardUnitStand.h"
#include "game/units/stands/UnitStand.h"
#include "ui/battle/talks/CharacterResourceConfig.h"

namespace rooftop {

// Whoever hears first of another hero is bound first: the row of heroes comes before what is filled from it.
void BindHeroWindows(Container& container)
{
	// NonLazy makes the stand at start instead of at its first use. The same holds for
	// CharacterStandProgression below.
	BindLasting<UnitStand, "UnitStand">(container).As<IUnitStand>().NonLazy();
	BindLasting<CharacterStandProgression, "CharacterStandProgression">(container)
		.As<ICharacterStandProgression>()
		.NonLazy();
	container.Bind<ProgressionRewardUnitStandFactory>().As<IProgressionRewardUnitStandFactory>().Single();
	BindConfig<CharacterResourceConfig>(container);
	container.Bind<CharacterUpgradeService>().As<ICharacterUpgradeService>().Single();
	// It has no interface for callers, just the hooks for starting and for keeping records. Its
	// results have to reach others by another way than a direct call through this binding.
	container.Bind<AvailableCharacterUpgradesCalculator>().As<INeedInitialize, IKeepRecords>().Single();
	// This service and the next both deal with skins but are bound under separate interfaces, so a
	// user must choose the right one of the two.
	container.Bind<CharacterSkinNotificationService>().As<ICharacterSkinNotificationService, INeedInitialize>().Single();
	container.Bind<CharacterSkinUnlockNotificationService>()
		.As<ICharacterSkinUnlockNotificationService, INeedInitialize>()
		.Single();
	container.Bind<ClickSound>().As<IClickSound>().Single();
	container.Bind<CharacterUnlockBoost>().Single();
	container.Bind<WaysToHeroes>().Single();
	container.Bind<HeroHuntGuide>().Single();
	container.Bind<SkillTreeServices>().Single();
	// No binding in this function gives the mediator an interface, so without NonLazy it might
	// never be made and its view would get no answers.
	container.Bind<PreviewCharacterViewMediator>().Single().NonLazy();
	// Keep this above the other mediators that follow the chosen hero. If SkillsScreenViewMediator
	// were made first, it would hear of a change before the row does.
	container.Bind<CharacterSelectViewMediator>().Single().NonLazy();
	// The two skill trees are not NonLazy, unlike their neighbours: they are made when somebody
	// asks for them. They need no place of their own in the order of listening.
	container.Bind<CharacterSkillTreeViewMediator>().Single();
	container.Bind<GadgetSkillTreeViewMediator>().Single();
	container.Bind<SkillsScreenViewMediator>().Single().NonLazy();
	container.Bind<HeroBadgesMediator>().Single().NonLazy();
	container.Bind<GadgetSelectViewMediator>().Single().NonLazy();
	// SkinCells and SkinGuide are made on demand as well; the NonLazy screen of skins below is the
	// one that comes to life at start.
	container.Bind<SkinCells>().Single();
	container.Bind<SkinGuide>().Single();
	container.Bind<SkinsScreenViewMediator>().Single().NonLazy();
}

} // namespace rooftop
