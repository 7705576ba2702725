/*
 * Checks that skills and gadgets which the player gets reach a hero who is already in the world.
 * DashingSkills serves a dictionary in which two skill ids decode into copies of the dash.
 * PlayerSkillsObserver is created with it and initialized before the hero spawns. Then signals and
 * changes of gadgets drive it, and Knows asks the hero's skill manager for the result.
 */
#include "base/events/SignalBus.h"
#include "base/records/Copy.h"
#include "engine/assets/Assets.h"
#include "game/combat/ICombatManager.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/UnitsSkillsDictionary.h"
#include "game/units/IUnit.h"
#include "game/units/player/PlayerSkillsObserver.h"
#include "metagame/rules/gadgets/IGadgetService.h"
#include "metagame/rules/skills/SkillSignals.h"
#include "studio/config/IConfigProviderService.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;

namespace {

// Two of Korvex's skills decode into his dash.
struct DashingSkills : IConfigProviderService
{
	DashingSkills()
	{
		auto decoder = std::make_shared<SkillsDecoderConfiguration>();
		for (const char* id : {"KorvexWebStrike", "WebShotGadget"})
		{
			// The model is copied because the asset is shared and only its Key may differ here.
			// That Key is what Knows looks up later.
			auto dash = CopyOf(*Assets::Current().Get<ActiveSkillModel>("KorvexDash"));
			dash->Key = id;
			SkillsStorage level;
			level.ActiveSkills.Add(std::shared_ptr<const ActiveSkillModel>(std::move(dash).Share()));
			decoder->DecodedSkills.Add({SkillId(id), {level}});
		}
		Dictionary.DefaultDecoder.Decoder = decoder;
	}

	// It answers whatever is asked with the same dictionary as a bare pointer, so it only fits
	// users who ask for UnitsSkillsDictionary.
	const void* Find(const Description&) const override { return &Dictionary; }

	UnitsSkillsDictionary Dictionary;
};

struct PlayerSkillsObserverTest : UnitWorld
{
	bool Knows(IUnit& hero, std::string_view key)
	{
		// A skill that is missing and one that is switched off both count as unknown.
		const IActiveSkill* skill = hero.CombatManager().ActiveSkills().Get(key);
		return skill && skill->IsEnabled();
	}
};

} // namespace

TEST_F(PlayerSkillsObserverTest, WhatThePlayerGetsWorksAtOnce)
{
	Container& services = Game.Engine.Services();
	// Declared before the observer, so it outlives it.
	const DashingSkills skills;
	const IConfigProviderService& configs = skills;
	const auto observer = services.Create<PlayerSkillsObserver>(configs);
	observer->Initialize();
	SignalBus& game = services.Signals();
	const CharacterSkillObtainedSignal strike{SkillId("KorvexWebStrike"), 1};
	game.Tell(strike); // nobody is there yet
	IUnit& hero = SpawnHero("Korvex");
	EXPECT_FALSE(Knows(hero, "KorvexWebStrike"));
	// The first signal wasn't kept for heroes who come later, so it has to be told again.
	game.Tell(strike);
	EXPECT_TRUE(Knows(hero, "KorvexWebStrike"));

	const auto owned = Game.Get<IGadgetService>();
	IGadgetService& gadgets = *owned;
	const GadgetId webShot("WebShot");
	// Either way the gadget ends up owned but not equipped, whatever the service held at the
	// start. Its id is WebShot, while the skill it brings has the key WebShotGadget.
	if (gadgets.IsGadgetObtained(webShot))
		gadgets.UnequipGadget(webShot);
	else
		gadgets.AddGadget(webShot);
	EXPECT_FALSE(Knows(hero, "WebShotGadget")) << "he left it at home";
	gadgets.ForceEquipGadget(webShot);
	EXPECT_TRUE(Knows(hero, "WebShotGadget"));
	gadgets.UnequipGadget(webShot);
	EXPECT_FALSE(Knows(hero, "WebShotGadget"));
	EXPECT_THAT(Complaints(), testing::IsEmpty());
}
