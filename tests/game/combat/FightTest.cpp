/*
 * Puts real units through hits, misses, knockdowns, deaths, falls and revival, then reads back
 * health, signals, attributes and the names of their active reactions. A hit goes straight to its
 * victim through Strike or TakeHit, or through TrySendDamage, which looks for victims in a box
 * around the hero. Damage and the first reaction are there as soon as the call returns; what
 * follows needs time, which moves on in Pass or Watch. The order of steps within a test therefore
 * matters: health, running reactions and collected texts carry over from one step to the next.
 */
#include "base/events/SignalBus.h"
#include "base/text/Format.h"
#include "engine/assets/Assets.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scenes.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/ICombatMessagesReceiver.h"
#include "game/combat/IDeathHandler.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/combat/ReactionKinds.h"
#include "game/flow/IReviveCharacterRequest.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/ISkillTaskManager.h"
#include "game/skills/passive/AddAttributesPassiveSkill.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitSignals.h"
#include "tests/game/combat/FightWorld.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct FightTest : FightWorld
{
	// The order of these members counts. The subscription below uses Hero and Texts, so it comes
	// after them, and being last it is destroyed first and can't write into a list that is gone.
	IUnit& Hero = SpawnHero("Korvex");
	IUnit& Thug = SpawnEnemy("Thug", {0, 0, 1.5f});
	std::vector<std::string> Texts; // over whom and what
	Subscription Messages = Get<ICombatMessagesReceiver>().OnMessageReceived().Subscribe([this](const CombatMessageData& message) {
		// Everyone but the hero reads as "other", so with several enemies about a text doesn't
		// tell which of them it was over.
		const char* who = message.Handler.Get() == &Hero ? "hero" : "other";
		Texts.push_back(Format("{0}: {1} {2}", who, message.Type, message.Value));
	});

	// Empties the list as it hands it over, so each check sees just the messages since the one
	// before.
	std::vector<std::string> TakeTexts() { return std::exchange(Texts, {}); }
};

} // namespace

TEST_F(FightTest, HitsDoWhatTheySay)
{
	struct Case
	{
		const char* Hit;
		std::vector<std::string> Story;
		int Health;
	};
	// Health is a running total, not the cost of one hit. The thug starts with 60, and the hits
	// take 10, 20, 5, 0 and 20, which leaves 50, 30, 25, 25 and 5. Adding, dropping or moving a
	// case shifts the numbers of those after it.
	const Case cases[] = {
		{"LightHit", {"Hit", ""}, 50},
		{"HeavyHit", {"HitAndStandUp", "StandUp", ""}, 30},
		{"StunHit", {"Stunn", ""}, 25},
		{"WebHit", {"WebDisable", ""}, 25},
		{"KnockDownHit", {"Knockdown", "FallDown", "GroundHit", "StandUp", ""}, 5},
	};
	for (const Case& one : cases)
	{
		Strike(Hero, Thug, one.Hit);
		// Five seconds let each story run out. The closing "" means that no reaction is left, so
		// the next hit finds him free; a leftover would show up in the next story.
		EXPECT_EQ(Watch(Thug, 5), one.Story) << one.Hit;
		EXPECT_EQ(Thug.Health().CurrentHp(), one.Health) << one.Hit;
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(FightTest, AWebTakesAwayWhoeverIsJustBeingHitOnHisFeet)
{
	const IActiveSkillsManager& skills = Hero.CombatManager().ActiveSkills();
	// Gives the key of the skill that runs right after the press, or "" if none does. No time
	// passes between press and answer, so a skill has to start within HandleEvent to be seen.
	auto press = [&](std::string_view family) {
		Pass(0.1f);
		Hero.CombatManager().SkillTaskManager().HandleEvent(family, ButtonState::Press, 0);
		return skills.RunningSkill() ? std::string(skills.RunningSkill()->Key()) : "";
	};
	for (const char* hit : {"StunHit", "KnockDownHit"})
	{
		Strike(Thug, Hero, hit);
		Pass(0.3f);
		EXPECT_EQ(press("WebSwing"), "") << hit;
		// Long enough for the stun or the knockdown to end before the next hit lands.
		Pass(5);
	}
	Strike(Thug, Hero, "LightHit");
	// A refused dash proves that the light hit does hold him. Without it, the web swing below
	// might start merely because nothing was in its way.
	EXPECT_EQ(press("Dash"), "");
	EXPECT_EQ(press("WebSwing"), "KorvexWebSwing");
	// Flinch and swing don't go on side by side: once the swing runs, no reaction is left.
	EXPECT_EQ(Reactions(Hero), "");
}

TEST_F(FightTest, AHitTellsWhatItCostAndWhatItBrings)
{
	std::vector<int> lost;
	const Subscription health =
		Thug.Events().Subscribe<SubtractHealthSignal>([&](const SubtractHealthSignal& signal) { lost.push_back(signal.Health); });

	Strike(Hero, Thug, "LightHit");
	EXPECT_EQ(Hero.State().SkillEnergy().Value(), 1);
	EXPECT_THAT(TakeTexts(), ElementsAre("other: Damage 10"));

	auto hit = NewHit("LightHit", Hero);
	// More than the 50 he has left after the first hit. The signal reports the health really
	// taken, 50, while the text over him shows the full 70.
	hit->Damage = 70;
	// A hit marked like this brings its inflictor no skill energy, so the 1 from the first strike
	// stays as it is.
	hit->Attributes.Add(DamageAttribute::NoFocus);
	Thug.TakeHit(hit);
	EXPECT_THAT(lost, ElementsAre(10, 50)) << "no more than he had";
	EXPECT_THAT(TakeTexts(), ElementsAre("other: Damage 70"));
	EXPECT_EQ(Hero.State().SkillEnergy().Value(), 1);
}

TEST_F(FightTest, SomeHitsMiss)
{
	// Stands beside the thug and is his ally, so the first miss comes from who strikes whom.
	// Invulnerability is added after that, which keeps the two causes apart.
	IUnit& friendOfThug = SpawnEnemy("Thug", {1, 0, 1.5f});
	Strike(friendOfThug, Thug, "LightHit");
	EXPECT_THAT(TakeTexts(), ElementsAre("other: Miss 0"));
	Thug.State().Attributes().TryApply(UnitAttribute::Invulnerable);
	Strike(Hero, Thug, "LightHit");
	EXPECT_THAT(TakeTexts(), ElementsAre("other: Miss 0"));
	// An empty list of targets is allowed. With nobody to show the miss over, it appears over the
	// hero who struck.
	Hero.CombatManager().SendDamage(*NewHit("LightHit", Hero), {});
	EXPECT_THAT(TakeTexts(), ElementsAre("hero: Miss 0")) << "nobody there";
	// Still his full health: none of the three misses cost him anything or set off a reaction.
	EXPECT_EQ(Thug.Health().CurrentHp(), 60);
	EXPECT_EQ(Reactions(Thug), "");
}

TEST_F(FightTest, WhoDodgesIsNotHit)
{
	IUnit& ninja = SpawnEnemy("Ninja", {1, 0, 1.5f});
	IActiveSkillsManager& skills = ninja.CombatManager().ActiveSkills();
	const int health = ninja.Health().CurrentHp();
	// The skill has to be among the ninja's own before it can be used.
	skills.Add(Assets::Current().Get<ActiveSkillModel>("NinjaEvade"));
	skills.Use(*Assets::Current().Get<ActiveSkillModel>("NinjaEvade"));
	Pass(0.1f);
	Strike(Hero, ninja, "LightHit");
	EXPECT_EQ(ninja.Health().CurrentHp(), health);
	// By now the evasion is over. That the same strike now costs health shows that it was the
	// dodge that turned the first one aside, not something about the ninja or the hit.
	Pass(2);
	Strike(Hero, ninja, "LightHit");
	EXPECT_LT(ninja.Health().CurrentHp(), health);
}

TEST_F(FightTest, ABlowMeetsWhomItReaches)
{
	SpawnEnemy("Thug", {0.5f, 0, 1.5f});
	SpawnEnemy("Thug", {0, 0, 4});
	SpawnNeutral("Passerby", {-0.5f, 0, 1.5f});
	Pass(0.1f);
	auto hit = NewHit("LightHit", Thug); // the hero's from here on
	// Centred 1 ahead of the hero, the box takes in the thugs at x 0 and 0.5 and ends short of the
	// one at z 4. The passerby at x -0.5 is just as close, but as a neutral he isn't counted,
	// hence 2.
	hit->Collider = {.Collider = {2, 2, 2}, .ForwardOffset = 1, .HeightOffset = 1};
	EXPECT_EQ(Hero.CombatManager().TrySendDamage(hit).size(), 2);
	EXPECT_EQ(Thug.Health().CurrentHp(), 50);
	EXPECT_EQ(Hero.Stats().LastAttack().Targets.size(), 2);

	// Now the box lies behind the hero, where nobody stands. A blow without victims gives an empty
	// list.
	hit->Collider.ForwardOffset = -3;
	EXPECT_THAT(Hero.CombatManager().TrySendDamage(hit), IsEmpty());
}

TEST_F(FightTest, ABlowBreaksCratesInItsWay)
{
	// Places a crate relative to the hero and returns a Ref, which turns false once the crate is
	// destroyed. The checks at the end rest on that.
	const auto put = [this](const Vector3& way) -> Ref<SceneObject> {
		return Scenes::Current().Instantiate(*Assets::Current().Get<SceneObject>("Crate"),
			{.Position = Hero.Body().Position() + way, .Services = &Game.Engine.Services()});
	};
	// One crate within the box of the blow below, the other well beyond its far side.
	const Ref<SceneObject> near = put({0.5f, 0.4f, 1});
	const Ref<SceneObject> far = put({0, 0.4f, 4});
	Pass(0.1f);
	auto hit = NewHit("LightHit", Hero);
	hit->Collider = {.Collider = {2, 2, 2}, .ForwardOffset = 1, .HeightOffset = 1};
	EXPECT_EQ(Hero.CombatManager().TrySendDamage(hit).size(), 1) << "only the thug counts";
	EXPECT_FALSE(near);
	EXPECT_TRUE(far);
}

TEST_F(FightTest, WhoIsStunnedFeelsNothingElse)
{
	// The web costs no health and comes first, so its hold is what the knockdown meets. The 20
	// points of the second hit are taken all the same, 60 to 40, though its reaction is refused.
	Strike(Hero, Thug, "WebHit");
	Strike(Hero, Thug, "KnockDownHit");
	EXPECT_EQ(Reactions(Thug), "WebDisable");
	EXPECT_EQ(Thug.Health().CurrentHp(), 40) << "but it costs health";

	auto hit = NewHit("HeavyHit", Hero); // would see to his death itself
	hit->Damage = 1000;
	Thug.TakeHit(hit);
	// The heavy hit's own reaction never starts, so it can't be what finishes him. He stays in the
	// web until that ends, and by the end of the watch he is dead.
	EXPECT_THAT(Watch(Thug, 4), ElementsAre("WebDisable", ""));
	EXPECT_TRUE(Has(Thug, UnitAttribute::Dead));
}

TEST_F(FightTest, WhoDiesDoesSoInHisTime)
{
	int deaths = 0;
	const Subscription death = Thug.Events().Subscribe<UnitDeathSignal>([&] { ++deaths; });
	auto fatal = [&](const char* name) {
		auto hit = NewHit(name, Hero);
		// Far above the health of any thug here, so the hit is fatal whatever he has lost before.
		hit->Damage = 1000;
		return hit;
	};

	// Brought down first
	Thug.TakeHit(fatal("KnockDownHit"));
	// Between the fatal hit and the death lies a time of dying: health is gone and the layer has
	// changed, but the death signal waits for the reactions to end.
	EXPECT_TRUE(Has(Thug, UnitAttribute::Dying));
	EXPECT_EQ(Thug.Body().Transform().Layer(), Layers::Current().Find(LayerName::TransparentUnit));
	EXPECT_EQ(deaths, 0);
	// The same knockdown as for the living, but without "StandUp": after the ground hit the story
	// ends and death follows.
	EXPECT_THAT(Watch(Thug, 4), ElementsAre("Knockdown", "FallDown", "GroundHit", ""));
	EXPECT_EQ(deaths, 1);
	EXPECT_TRUE(Has(Thug, UnitAttribute::Dead));
	Thug.DeathHandler().Death();
	EXPECT_EQ(deaths, 1) << "only once";
	Pass(3);
	EXPECT_FALSE(Thug.Body().Transform().IsActive()) << "he vanishes";

	// At once
	IUnit& other = SpawnEnemy("Thug", {0, 0, 1.5f});
	// A light hit has no reaction that holds death back, so he is dead when the call returns.
	other.TakeHit(fatal("LightHit"));
	EXPECT_TRUE(Has(other, UnitAttribute::Dead));

	// With the reaction that the hit asks for, and nothing of what he went through before
	IUnit& third = SpawnEnemy("Thug", {0, 0, 1.5f});
	// Leaves him in the middle of a flinch. The fatal hit has to replace that with its own
	// reaction, and death then waits for "HitAndStandUp" to end.
	Strike(Hero, third, "LightHit");
	third.TakeHit(fatal("HeavyHit"));
	EXPECT_EQ(Reactions(third), "HitAndStandUp");
	EXPECT_FALSE(Has(third, UnitAttribute::Dead));
	EXPECT_THAT(Watch(third, 3), ElementsAre("HitAndStandUp", ""));
	EXPECT_TRUE(Has(third, UnitAttribute::Dead));

	// At once again if nothing holds the blow that killed him, whatever else waits for him
	IUnit& fourth = SpawnEnemy("Thug", {0, 0, 1.5f});
	auto last = fatal("LightHit");
	last->Reactions.Add(Make<CheckDeathReactionData>());
	last->Reactions.Add(Make<KnockdownReactionData>());
	fourth.TakeHit(last);
	EXPECT_TRUE(Has(fourth, UnitAttribute::Dead));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(FightTest, NobodyIsForgottenWhileHeDies)
{
	Strike(Hero, Thug, "HeavyHit");
	// Dying is set by hand while the heavy hit's reaction still runs, so no fatal hit has arranged
	// for the end.
	Thug.State().SetHealth(0);
	Thug.State().Attributes().TryApply(UnitAttribute::Dying);
	Pass(0.1f);
	EXPECT_FALSE(Has(Thug, UnitAttribute::Dead));
	Thug.CombatManager().ReactionManager().InterruptAll(); // what was to let him die never comes to it
	Pass(0.1f);
	// No reaction is left to lead to his death, yet a dying unit that nothing holds is dead within
	// a tenth of a second.
	EXPECT_TRUE(Has(Thug, UnitAttribute::Dead));
}

TEST_F(FightTest, WhoDiesInTheAirComesDown)
{
	// Taken before he is lifted, since it is the height he has to come back to.
	const float road = Thug.Body().Position().y;
	Thug.Body().ForceMoveTo(Thug.Body().Position() + Vector3(0, 4, 0));
	auto hit = NewHit("LightHit", Hero);
	hit->Damage = 1000;
	Thug.TakeHit(hit);
	EXPECT_TRUE(Has(Thug, UnitAttribute::Dead));
	// He is dead at once, still 4 up, and must fall as a dead body. At ordinary gravity that takes
	// about 0.9 seconds.
	Pass(1.5f);
	EXPECT_NEAR(Thug.Body().Position().y, road, 0.1f);
}

TEST_F(FightTest, ADeepFallKillsAllButTheHeroAndBosses)
{
	IUnit& boss = SpawnEnemy("BossForeman", {3, 0, 0});
	for (IUnit* unit : {&Hero, &Thug, &boss})
	{
		Strike(*unit, unit == &Hero ? Thug : Hero, "LightHit");
		Pass(1);
	}
	for (IUnit* unit : {&Hero, &Thug, &boss})
	{
		unit->Body().ForceMoveTo(unit->Body().Position() + Vector3(0, 12, 0));
		Pass(0.05f);
		// Nobody was knocked down here, so the fall is started directly, once the unit is in the
		// air. Units take turns, with five seconds for each to land and for what follows.
		unit->CombatManager().ReactionManager().TryStart(Make<FallDownReactionData>());
		Pass(5);
	}
	// Dying is asked for here rather than Dead, so a death that has begun but isn't complete would
	// show too.
	EXPECT_FALSE(Has(Hero, UnitAttribute::Dying));
	EXPECT_TRUE(Has(Thug, UnitAttribute::Dead));
	EXPECT_FALSE(Has(boss, UnitAttribute::Dying));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(FightTest, AHeroFallsOnWhileHeIsHitAndPoisonHoldsHim)
{
	Hero.Body().Transform().SetPosition(Hero.Body().Position() + Vector3(0, 30, 0));
	Pass(0.3f);
	Thug.Body().Transform().SetPosition(Hero.Body().Position() + Vector3(2, 0, -2));
	// Keeps the thug where he was put, so that he doesn't fall along with the hero.
	Thug.Body().SetGravity(false);
	Strike(Thug, Hero, "LightHit");
	Pass(0.1f);
	const float height = Hero.Body().Position().y;
	// Stops the test if he isn't flinching, because the fall measured next would then prove
	// nothing about a hit.
	ASSERT_EQ(Reactions(Hero), "Hit");
	Pass(0.2f);
	// More than 1 lower after 0.2 seconds means over 5 a second on average: he really falls and
	// doesn't just sink.
	EXPECT_LT(Hero.Body().Position().y, height - 1);
	// The thug was put at (2, 0, -2) from him, which is the direction (1, 0, -1). A dot product
	// above 0.99 allows about 8 degrees of error.
	EXPECT_GT(Dot(Hero.Body().Forward(), Vector3(1, 0, -1).Normalized()), 0.99f) << "he turns to whoever struck him";

	// Lets the fall and the flinch end, so that the poison alone can keep him from using skills.
	Pass(4);
	auto poison = Make<PoisonHitReactionData>();
	poison->Duration = 1;
	Hero.CombatManager().ReactionManager().TryStart(std::move(poison));
	EXPECT_FALSE(Hero.CanUseSkill());
	Pass(2);
	EXPECT_TRUE(Hero.CanUseSkill());
	EXPECT_EQ(Reactions(Hero), "");
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(FightTest, AHeroGetsUpAgain)
{
	const auto steady = std::make_shared<AddAttributesModel>();
	steady->Key = "Steady";
	// An attribute that comes from a passive skill, to see that revival doesn't strip it along
	// with what death brought.
	steady->Attributes.Add(UnitAttribute::IgnoreKnockDown);
	Hero.CombatManager().PassiveSkills().Add(steady);
	auto hit = NewHit("LightHit", Thug);
	hit->Damage = 1000;
	Hero.TakeHit(hit);
	Pass(3);
	EXPECT_TRUE(Has(Hero, UnitAttribute::Dead));
	// Three seconds after his death a thug has vanished; the hero's body has to stay, since he may
	// get up again.
	EXPECT_TRUE(Hero.Body().Transform().IsActive());
	Hero.State().Attributes().TryApply(UnitAttribute::InDelivery);

	Get<IReviveCharacterRequest>().Reset(); // as the window after a death does
	Hero.DeathHandler().Revive();
	EXPECT_FALSE(Has(Hero, UnitAttribute::Dead));
	EXPECT_TRUE(Has(Hero, UnitAttribute::IgnoreKnockDown)) << "his skills go on";
	EXPECT_TRUE(Has(Hero, UnitAttribute::InDelivery)) << "and so does his mission";
	EXPECT_EQ(Hero.Health().Normalize(), 1);
	// Still within the protection that follows a revival, so the hit takes nothing.
	Pass(0.5f);
	Hero.TakeHit(NewHit("LightHit", Thug));
	EXPECT_EQ(Hero.Health().Normalize(), 1) << "nobody harms him for a moment";
	Hero.CombatManager().SkillTaskManager().HandleEvent("Evade", ButtonState::Press, 0);
	Pass(1);
	// The evade has to be over before the next hit, or the dodge itself could turn that aside and
	// the end of the protection would go unseen.
	EXPECT_EQ(Hero.CombatManager().ActiveSkills().RunningSkill(), nullptr);
	Hero.TakeHit(NewHit("LightHit", Thug));
	EXPECT_LT(Hero.Health().Normalize(), 1) << "unless he has dodged";
}
