/*
 * Tests two protections that stand before a unit's health: a pool of points in the unit's state,
 * and the player's shield, whose charges each stop a whole hit. The thug strikes the hero, and the
 * fixture gathers the combat messages in Told, which Take reads and empties. Charges come with
 * battle, which SetBattle switches through the thug's HasAgro, so a test first calls GiveShield
 * and then SetBattle.
 */
#include "engine/assets/Assets.h"
#include "engine/assets/LiveAssets.h"
#include "engine/rendering/Material.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatMessagesReceiver.h"
#include "game/combat/IPlayerEnergeticShieldService.h"
#include "game/combat/ReactionKinds.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "studio/rendering/RenderPipelineRendererFeatureService.h"
#include "studio/rendering/OverlayRenderFeature.h"
#include "tests/game/combat/FightWorld.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct ShieldTest : FightWorld
{
	IUnit& Hero = SpawnHero("Korvex");
	IUnit& Thug = SpawnEnemy("Thug", {0, 0, 1.5f});
	IPlayerEnergeticShieldService& Shield = Get<IPlayerEnergeticShieldService>();
	std::vector<std::string> Told;
	// Declared after Told, so that it is destroyed first: its handler writes into that list.
	Subscription Messages = Get<ICombatMessagesReceiver>().OnMessageReceived().Subscribe(
		[this](const CombatMessageData& message) {
			Told.push_back(std::string(NameOf(message.Type)) + " " + std::to_string(message.Value));
		});

	// Leaves the list empty, so the next check sees just the messages that came since.
	std::vector<std::string> Take() { return std::exchange(Told, {}); }
	static int Lost(const IUnit& unit) { return unit.Health().MaxHp() - unit.Health().CurrentHp(); }

	// The thug is after the hero, or no longer.
	void SetBattle(bool isOn)
	{
		// The hero isn't touched: his InBattle follows from the thug being after him. The pause
		// lets that change reach the shield.
		IUnitAttributesState& attributes = Thug.State().Attributes();
		isOn ? attributes.TryApply(UnitAttribute::HasAgro) : attributes.TryRemove(UnitAttribute::HasAgro);
		Pass(0.3f);
	}

	void GiveShield(int strength, bool reflects)
	{
		// The owner is known by his preset. The strength is the number of hits a full shield
		// stops, so 2 shows as AbsorbHits of 2.
		Shield.SetPlayer(&Hero.Stats().Preset());
		Shield.UpdateStats(1, strength, reflects, 3, Assets::Current().Get<DamageObject>("LightHit"));
	}
};

} // namespace

TEST_F(ShieldTest, PointsOfAShieldGoBeforeHealth)
{
	struct Case { float Pool; float Damage; float Left; int Lost; std::string Message; };
	// Health loses what the pool couldn't take: 30 against 10 leaves 20. Fractions are cut off on
	// both sides: 3.6 against 10 leaves 6.4, so 6 are lost, and the message says 3.
	for (const Case& is : {Case{10, 30, 0, 20, "Absorb 10"}, Case{12.7f, 5, 7.7f, 0, "Absorb 5"},
			 Case{3.6f, 10, 0, 6, "Absorb 3"}})
	{
		Hero.Health().Restore();
		Hero.State().SetAbsorbHealth(is.Pool);
		const auto hit = NewHit("StunHit", Thug);
		hit->Damage = is.Damage;
		Hero.TakeHit(hit);
		EXPECT_FLOAT_EQ(Hero.State().AbsorbHealth().Value(), is.Left);
		EXPECT_EQ(Lost(Hero), is.Lost);
		EXPECT_EQ(Take().front(), is.Message);
		// The shortened stun is written into the hit itself, which is why each round strikes with
		// a new one.
		EXPECT_EQ(dynamic_cast<StunnReactionData&>(*hit->Reactions[0]).RecoveryDuration, 1) << "half of it";
		Hero.State().SetAbsorbHealth(0);
		// Lets the stun of one second run out before the next round.
		Pass(2);
	}
}

TEST_F(ShieldTest, ChargesBlockHitsAndSendThemBack)
{
	GiveShield(2, true);
	EXPECT_EQ(Shield.AbsorbHits().Value(), 0) << "nobody fights";
	SetBattle(true);
	EXPECT_TRUE(Hero.State().InBattle().Value());
	EXPECT_EQ(Shield.AbsorbHits().Value(), 2);

	// A blocked hit from afar still costs a charge. The next hit takes the second one, so the
	// third reaches the hero.
	Strike(Thug, Hero, "WebHit");
	EXPECT_EQ(Lost(Thug), 0) << "what comes from afar isn't sent back";
	EXPECT_THAT(Take(), ElementsAre("Block 0"));
	Strike(Thug, Hero, "LightHit");
	EXPECT_EQ(Lost(Thug), 10);
	EXPECT_THAT(Take(), ElementsAre("Block 0", "Damage 10"));
	EXPECT_EQ(Lost(Hero), 0);

	auto* light = Get<IRenderPipelineRendererFeatureService>().GetRendererFeature("ReflectiveHighlightPost");
	EXPECT_TRUE(light->IsActive);
	Pass(0.7f);
	EXPECT_FALSE(light->IsActive);

	Strike(Thug, Hero, "LightHit");
	EXPECT_EQ(Lost(Hero), 10) << "it is spent";
	// Half a second without hits fills the shield again while the battle goes on.
	Pass(0.5f);
	EXPECT_EQ(Shield.AbsorbHits().Value(), 2);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(ShieldTest, GlowsAroundTheHeroAsLongAsItHolds)
{
	const auto* glow = dynamic_cast<OverlayRenderFeature*>(
		Get<IRenderPipelineRendererFeatureService>().GetRendererFeature("EnergyShieldPost"));
	auto brightness = [&] { return Live(glow->OverlayMaterial).Floats[ShaderProperty("_EffectVisibility")]; };
	EXPECT_FALSE(glow->IsActive);
	GiveShield(2, false);
	SetBattle(true);
	EXPECT_TRUE(glow->IsActive);
	Pass(0.7f);
	// Measured after the glow has settled, with both charges there. With one of the two gone it
	// must be dimmer.
	const float whole = brightness();
	Strike(Thug, Hero, "LightHit");
	Pass(0.7f);
	EXPECT_TRUE(glow->IsActive);
	EXPECT_LT(brightness(), whole);

	Strike(Thug, Hero, "LightHit");
	// The last charge doesn't switch the glow off at once: it is still on after 0.3 seconds and
	// gone after 0.7.
	Pass(0.3f);
	EXPECT_TRUE(glow->IsActive) << "it flares up once more";
	Pass(0.4f);
	EXPECT_FALSE(glow->IsActive);
}

TEST_F(ShieldTest, OnlyItsOwnerInBattleFillsIt)
{
	GiveShield(3, false);
	SetBattle(true);
	// Leaving the battle empties the shield, and returning at once doesn't refill it. That takes
	// time, here less than a second.
	SetBattle(false);
	EXPECT_FALSE(Hero.State().InBattle().Value());
	EXPECT_EQ(Shield.AbsorbHits().Value(), 0);
	SetBattle(true);
	EXPECT_EQ(Shield.AbsorbHits().Value(), 0) << "it was full a moment ago";
	Pass(1);
	EXPECT_EQ(Shield.AbsorbHits().Value(), 3);

	// Without an owner the three charges already there still stop three hits, but no new ones
	// come.
	Shield.SetPlayer(nullptr);
	for (int i = 0; i < 3; ++i)
		Strike(Thug, Hero, "LightHit");
	EXPECT_EQ(Lost(Hero), 0);
	Pass(1.5f);
	EXPECT_EQ(Shield.AbsorbHits().Value(), 0);
}
