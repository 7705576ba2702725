/*
 * Plays the way from the skill shop into a fight: a hero gets money or goods, buys skills by
 * tapping through the screens, returns to the battle screen and uses them on spawned enemies. The
 * fixtures differ in the hero they start with, and SoldAttackTest takes its hero from a table, so
 * that one test body covers many attacks. Most tests keep one order: money, purchases, battle
 * screen, some frames to settle, and then enemies and presses. Results are mostly read from units
 * and skills, as health, status or position, and each test ends by asking that Errors() is empty.
 */
#include "base/ids/UnitId.h"
#include "engine/input/Input.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IWeaponsManager.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/groups/OrderedSkillGroupSkill.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/missions/CampaignProgress.h"
#include "metagame/rules/missions/ICampaignProgressProvider.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "tests/play/StreetHero.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/rewards/UnlockSkillScreenViewModel.h"

using namespace rooftop;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

// What the player buys between two fights he has in the next one.

namespace {

struct BoughtSkillTest : StreetHero
{
	explicit BoughtSkillTest(CharacterId hero = CharacterId::Zovozizad) : StreetHero(hero) {}

	// Needs the skill list of a hero to be open and comes back to it, so calls can follow one
	// another. The icon opens the skill, UnlockButton buys it, and 300 frames pass before
	// BigBackButton is tapped. The money has to be there beforehand, and what a skill builds on
	// has to be bought earlier.
	void Buy(std::string_view skill)
	{
		TapPicture("Icon_" + std::string(skill));
		Tap("UnlockButton");
		Frames(300);
		Tap("BigBackButton");
	}

	// Finds a button by its sprite and not by the name of its object. Images that aren't active in
	// the hierarchy are passed over; the first match is touched at its centre for 3 frames, and
	// after the lift the game runs on for the given number of frames. Without a match it fails and
	// prints what is on the screen. FAIL leaves just this function, so the calling test goes on.
	void PressPicture(std::string_view sprite, int frames)
	{
		for (const Image* image : Scenes::Current().Find<Canvas>()->Object().FindAllInChildren<Image>())
			if (image->Object().IsActiveInHierarchy() && image->Sprite.View() == sprite)
			{
				Input::Current().Touch(1, CentreOf(image->Object()));
				Frames(3);
				Input::Current().Lift(1);
				return Frames(frames);
			}
		FAIL() << sprite << " isn't there:\n"
			   << Seen();
	}
};

struct GadgetInTheFight : BoughtSkillTest
{
	GadgetInTheFight() : BoughtSkillTest(CharacterId::Korvex) {}

	// Needs the gadget page to be open. A second call adds to the first: both gadgets have their
	// button in the fight.
	void PutOn(std::string_view gadget)
	{
		TapPicture(gadget);
		Tap("EquipButton");
	}
};

struct WebAttacksTest : BoughtSkillTest
{
	WebAttacksTest() : BoughtSkillTest(CharacterId::Korvex) {}
};

struct VaruInTheFight : BoughtSkillTest
{
	VaruInTheFight() : BoughtSkillTest(CharacterId::Varu) {}
};

struct RuvedInTheFight : BoughtSkillTest
{
	RuvedInTheFight() : BoughtSkillTest(CharacterId::Ruved) {}
};

// An attack that is sold, and where the player finds it.
struct SoldAttack
{
	CharacterId Hero;
	std::vector<std::string> Purchases; // what he must buy first, and at last the attack
	std::string Button;
	// Held means 45 frames under the finger, a tap 3.
	bool IsHeld = false;
	// Most rows are named after their last purchase, so that is the default. It works because
	// Purchases is declared earlier and so is initialised first, and it needs at least one
	// purchase. A row gives its own Key when the button starts something else than what was bought
	// last.
	std::string Key = Purchases.back();
	// The button is then pressed 15 frames after a press of SkillJump.
	bool IsOutOfJump = false;
	bool IsForTwo = false; // or more of them

	// GoogleTest prints a parameter with this, so a failure names the attack instead of dumping
	// its bytes.
	friend void PrintTo(const SoldAttack& attack, std::ostream* out) { *out << attack.Key; }
};

struct SoldAttackTest : BoughtSkillTest, testing::WithParamInterface<SoldAttack>
{
	// GetParam is static and GoogleTest sets it before it builds the fixture, so it can already
	// choose the hero for the base class.
	SoldAttackTest() : BoughtSkillTest(GetParam().Hero) {}
};

} // namespace

// Both gadgets leave the same attribute, Stunned, so the order tells them apart: the shot has to
// take the near thug and leave the far one free, and what holds the far one afterwards came from
// the turret.
TEST_F(GadgetInTheFight, HasAButtonOfItsOwn)
{
	for (const char* gadget : {"WebShot", "StunTurret"})
		Game.Get<IContentService>()->TryApplyContent(std::make_shared<GadgetContent>(GadgetId(gadget)));
	Tap("SkillsBtn");
	Tap("Gadgets");
	PutOn("WebShot");
	PutOn("StunTurret");
	Get<IUINavigator>().Show<BattleScreenViewModel>();
	Frames(60);

	IUnit& near = SpawnEnemy("Thug", {0, 0, 5});
	IUnit& far = SpawnEnemy("Thug", {2, 0, 9});
	const auto isWrapped = [](const IUnit& unit) { return unit.State().Attributes().Has(UnitAttribute::Stunned); };
	PressPicture("Icon_WebShotGadget", 40);
	EXPECT_TRUE(isWrapped(near));
	EXPECT_FALSE(isWrapped(far));
	PressPicture("Icon_StunTurretGadget", 80);
	EXPECT_TRUE(isWrapped(far)) << "that was the turret";
	EXPECT_THAT(Errors(), IsEmpty());
}

// One button is pressed three times with three results: nothing while the thug holds his bat, a
// weapon in hand once the bat is free, and empty hands again after the last press.
TEST_F(VaruInTheFight, TakesWhatOthersHaveLost)
{
	IUnit& thug = SpawnEnemy("ThugBat", {0, 0, 0.8f});
	Frames(30);
	PressPicture("Icon_ButtonInteraction", 60);
	EXPECT_FALSE(Hero().Weapons().IsEquipped()) << "he still has it";
	thug.Weapons().DropCurrentWeapon(false, {0, 0, -0.5f}, true);
	// The thug's reference isn't used from here on, as his body is gone.
	thug.Body().Destroy();
	Frames(30);
	PressPicture("Icon_ButtonInteraction", 60);
	EXPECT_TRUE(Hero().Weapons().IsEquipped());
	PressPicture("Icon_ButtonInteraction", 60);
	EXPECT_FALSE(Hero().Weapons().IsEquipped());
	EXPECT_THAT(Errors(), IsEmpty());
}

TEST_F(VaruInTheFight, ShakesTheGroundWhenHeComesDownFromHighUp)
{
	Game.Get<IInventoryService>()->AddCash(Cash(1000));
	Tap("SkillsBtn");
	TapPicture("Icon_Varu");
	Tap("Skills");
	Buy("VaruSlam");
	Get<IUINavigator>().Show<BattleScreenViewModel>();
	Frames(60);
	const IUnit& thug = SpawnEnemy("Brute", {0, 0, 2});
	Frames(30);
	// Both jumps are measured against this one value: the first has to leave it exactly as it was,
	// the second has to lower it.
	const int health = thug.Health().CurrentHp();
	Press("SkillJump", 120);
	EXPECT_EQ(thug.Health().CurrentHp(), health) << "that was a small one";
	// The last number keeps the finger down for 60 frames, which makes this the high jump. The 180
	// frames after it leave time to go up, come down and hit.
	Press("SkillJump", 180, 60);
	EXPECT_LT(thug.Health().CurrentHp(), health);
	EXPECT_THAT(Errors(), IsEmpty());
}

// Both skills answer to a held Slot1 once they are bought, and the thugs decide which one starts.
// With thugs at z 11 and 12 he has to run; in the table below the same press with thugs at 2.5 and
// 4 has to be a grasp.
TEST_F(RuvedInTheFight, RunsAtThoseWhomHisArmsDoNotReach)
{
	Game.Get<IInventoryService>()->AddCash(Cash(10000));
	Tap("SkillsBtn");
	TapPicture("Icon_Ruved");
	Tap("Skills");
	Buy("RuvedRageRun");
	Buy("RuvedGrasp");
	Get<IUINavigator>().Show<BattleScreenViewModel>();
	Frames(60);
	SpawnEnemy("Thug", {0, 0, 11});
	SpawnEnemy("Thug", {0.8f, 0, 12});
	Hero().State().SetSkillEnergy(100);
	Frames(5);
	// Just 5 frames pass after the release, so the run is still under way when its status is read.
	Press("Slot1", 5, 45);
	const IActiveSkillsManager& skills = Hero().CombatManager().ActiveSkills();
	EXPECT_EQ(skills.Get("RuvedRageRun")->Status(), SkillStatus::Running);
	EXPECT_EQ(skills.Get("RuvedGrasp")->Status(), SkillStatus::Inactive);
	EXPECT_THAT(Errors(), IsEmpty());
}

TEST_F(BoughtSkillTest, MakesHimStrikeHarderForAWhile)
{
	Game.Get<ICampaignProgressProvider>()->Get().SetLevel(4);
	Game.Get<IInventoryService>()->AddCash(Cash(30000));
	Tap("SkillsBtn");
	TapPicture("Icon_Zovozizad");
	Tap("Skills");
	for (const char* skill : {"ZovozizadPistols", "ZovozizadTeleport", "ZovozizadMotorbike", "ZovozizadFury"})
		Buy(skill);
	Get<IUINavigator>().Show<BattleScreenViewModel>();
	Frames(60);
	const IUnit& brute = SpawnEnemy("Brute", {0, 0, 1.2f});
	Frames(30);
	// Gives the health that one press of SkillAttack costs the brute within 90 frames; a miss
	// gives 0.
	const auto strike = [&] {
		const int health = brute.Health().CurrentHp();
		Press("SkillAttack", 90);
		return health - brute.Health().CurrentHp();
	};
	const int before = strike();
	// If the first blow missed, before would be 0 and an ordinary hit would pass for a stronger
	// one.
	EXPECT_GT(before, 0);
	// Energy is set after the first blow, so it doesn't matter what that blow did to it.
	Hero().State().SetSkillEnergy(100);
	Frames(5);
	Press("SkillUltimate", 120);
	EXPECT_GT(strike(), before);
	EXPECT_THAT(Errors(), IsEmpty());
}

// Runs once for each row of the table below. The purchases have to give him the skill, the button
// has to start it, it has to cost something, and the thug has to lose health.
TEST_P(SoldAttackTest, IsBoughtSeenPaidAndFelt)
{
	const SoldAttack& attack = GetParam();
	Game.Get<ICampaignProgressProvider>()->Get().SetLevel(4); // from when on there are ultimates
	Game.Get<IInventoryService>()->AddCash(Cash(30000));
	Tap("SkillsBtn");
	TapPicture("Icon_" + std::string(attack.Hero.View()));
	Tap("Skills");
	for (const std::string& skill : attack.Purchases)
		Buy(skill);
	Get<IUINavigator>().Show<BattleScreenViewModel>();
	Frames(60);

	// Looked up after the purchases, since a skill he doesn't have gives null. The pointer is used
	// further down, so the test ends here without it.
	const IActiveSkill* skill = Hero().CombatManager().ActiveSkills().Get(attack.Key);
	ASSERT_TRUE(skill);
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 2.5f});
	// Some attacks need two opponents to be chosen. Health is read from the first thug alone, so
	// he has to be hit in any case.
	if (attack.IsForTwo)
		SpawnEnemy("Thug", {0.8f, 0, 4});
	Hero().State().SetSkillEnergy(100);
	Frames(30);
	const int health = thug.Health().CurrentHp();
	// 15 frames after the jump he is still in the air. For ZuveruzoDash the button that follows is
	// SkillJump once more.
	if (attack.IsOutOfJump)
		Press("SkillJump", 15);
	// The status is read 5 frames after the release, while the skill still runs. The blow itself
	// may land later, and the 180 frames below wait for it.
	Press(attack.Button, 5, attack.IsHeld ? 45 : 3);
	EXPECT_EQ(skill->Status(), SkillStatus::Running);
	// Skills of the Jump family may be free. Any other has to show its price: a spent charge,
	// which leaves less than 1, or energy below the 100 that was set above.
	EXPECT_TRUE(skill->Family() == "Jump" || skill->GetCurrentCharges() < 1 || Hero().State().SkillEnergy().Value() < 100);
	Frames(180);
	EXPECT_LT(thug.Health().CurrentHp(), health);
	EXPECT_THAT(Errors(), IsEmpty());
}

// Values stand in the order of the fields, so a row that sets IsOutOfJump by position has to spell
// out Key too. With VureverRockets bought, a tap of Slot1 from the ground must start
// VureverRockets, and the row that ends in "VureverRocketRain", true jumps first and must start
// that one. The rows for two name their fields and so keep the default Key, VaruCarThrow for
// instance. Key also becomes the name of the test, so it has to be unique and made of letters,
// digits or underscores.
INSTANTIATE_TEST_SUITE_P(Skills, SoldAttackTest,
	testing::Values(SoldAttack{CharacterId::Zuveruzo, {"ZuveruzoShieldBounce"}, "Slot1"},
		SoldAttack{CharacterId::Zuveruzo, {"ZuveruzoShieldHit"}, "SkillAttack", true},
		SoldAttack{CharacterId::Zuveruzo, {"ZuveruzoShieldBounce", "ZuveruzoShieldHit", "ZuveruzoDash"}, "SkillJump", false,
			"ZuveruzoDash", true},
		SoldAttack{CharacterId::Zuveruzo, {"ZuveruzoShieldBounce", "ZuveruzoShieldHit", "ZuveruzoDash", "ZuveruzoShieldRain"},
			"SkillUltimate"},
		SoldAttack{CharacterId::Vurever, {"VureverLaser"}, "Slot1", true},
		SoldAttack{CharacterId::Vurever, {"VureverRockets"}, "Slot1"},
		SoldAttack{CharacterId::Vurever, {"VureverRockets"}, "Slot1", false, "VureverRocketRain", true},
		SoldAttack{CharacterId::Korvex, {"KorvexWebStrike", "KorvexAirCombo"}, "SkillAttack", false, "KorvexAirLaunch", true},
		SoldAttack{CharacterId::Zovozizad, {"ZovozizadPistols"}, "Slot1"},
		SoldAttack{CharacterId::Vurever, {"VureverLaser", "VureverRockets", "VureverPowerStrike", "VureverOverload"}, "SkillUltimate"},
		SoldAttack{CharacterId::Korvex,
			{"KorvexWebStrike", "KorvexWebYank", "KorvexAirCombo", "KorvexWebThrow", "KorvexWebSwingAttack", "KorvexWebStorm"},
			"SkillUltimate"},
		SoldAttack{CharacterId::Korvex, {"KorvexWebStrike"}, "Slot1", false, "KorvexWebLauncher"},
		SoldAttack{CharacterId::Korvex,
			{"KorvexWebStrike", "KorvexWebYank", "KorvexAirCombo", "KorvexWebThrow", "KorvexWebSwingAttack"}, "SkillAttack", true},
		SoldAttack{CharacterId::Vurever, {"VureverLaser", "VureverRockets", "VureverPowerStrike"}, "SkillAttack", true},
		SoldAttack{CharacterId::Varu, {"VaruGroundThrow"}, "Slot1", false, "VaruRubble"},
		SoldAttack{CharacterId::Korvex, {"KorvexWebStrike", "KorvexWebYank", "KorvexWebThrow"}, "Slot1", true},
		SoldAttack{.Hero = CharacterId::Varu, .Purchases = {"VaruGroundThrow", "VaruCarThrow"}, .Button = "Slot1", .IsHeld = true, .IsForTwo = true},
		SoldAttack{CharacterId::Varu, {"VaruSlam", "VaruStunClap"}, "SkillAttack", true},
		SoldAttack{CharacterId::Varu, {"VaruSlam", "VaruStunClap", "VaruGroundThrow", "VaruCarThrow", "VaruCrashLanding"},
			"SkillUltimate", false, "VaruCrash"},
		SoldAttack{CharacterId::Ruved, {"RuvedShadowStrike"}, "Slot1"},
		SoldAttack{CharacterId::Ruved, {"RuvedRageRun"}, "Slot1", true},
		SoldAttack{CharacterId::Ruved, {"RuvedRageRun", "RuvedShadowStrike", "RuvedWhirlwind"}, "SkillAttack", true},
		SoldAttack{.Hero = CharacterId::Ruved, .Purchases = {"RuvedRageRun", "RuvedGrasp"}, .Button = "Slot1", .IsHeld = true, .IsForTwo = true},
		SoldAttack{CharacterId::Ruved, {"RuvedRageRun", "RuvedShadowStrike", "RuvedGrasp", "RuvedWhirlwind", "RuvedBannedTechnique"},
			"SkillUltimate"},
		SoldAttack{CharacterId::VuvaVor, {"VuvaVorLightBlades"}, "Slot1"},
		SoldAttack{CharacterId::VuvaVor, {"VuvaVorAirClap"}, "SkillAttack", false, "VuvaVorAirClap", true},
		SoldAttack{CharacterId::VuvaVor, {"VuvaVorLightBlades", "VuvaVorAirClap", "VuvaVorStomp"}, "SkillAttack", true},
		SoldAttack{CharacterId::VuvaVor, {"VuvaVorLightBlades", "VuvaVorAirClap", "VuvaVorStomp", "VuvaVorDive"}, "SkillUltimate"},
		SoldAttack{CharacterId::Zovozizad, {"ZovozizadPistols", "ZovozizadTeleport", "ZovozizadMotorbike"}, "Slot1", true,
			"ZovozizadMotorbikeClose"}),
	[](const auto& info) { return info.param.Key; });

TEST_F(BoughtSkillTest, IsUsedByItsButtonsAsSoonAsThePlayerIsBack)
{
	Game.Get<IInventoryService>()->AddCash(Cash(20000));
	// He doesn't have it yet, so finding it further down shows that the purchase gave it to him.
	EXPECT_FALSE(Hero().CombatManager().ActiveSkills().Get("ZovozizadTeleport"));
	Tap("SkillsBtn");
	TapPicture("Icon_Zovozizad");
	Tap("Skills");
	Buy("ZovozizadPistols");
	Buy("ZovozizadTeleport");
	Get<IUINavigator>().Show<BattleScreenViewModel>();
	Frames(60);

	IActiveSkill* teleport = Hero().CombatManager().ActiveSkills().Get("ZovozizadTeleport");
	ASSERT_TRUE(teleport);
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 8});
	// The thug looks along negative z, so behind him means a greater z. The last comparison of
	// positions relies on that.
	thug.Body().SetForward({0, 0, -1});
	Press("SkillJump", 90);
	EXPECT_LT(Hero().Body().Position().z, -29) << "one tap is a jump";
	Press("SkillJump", 15);
	// No frames pass after the release, so the loop below watches the teleport from its beginning.
	Press("SkillJump", 0);
	bool wasGone = false;
	// He is invisible for a part of the way only, so each frame is looked at and wasGone keeps
	// what was seen. At the end he has to be visible again.
	for (int frame = 0; frame < 60; ++frame)
	{
		Frames(1);
		wasGone |= Hero().State().Attributes().Has(UnitAttribute::Invisible);
	}
	EXPECT_TRUE(wasGone);
	EXPECT_FALSE(Hero().State().Attributes().Has(UnitAttribute::Invisible));
	EXPECT_EQ(teleport->Status(), SkillStatus::Success);
	EXPECT_GT(Hero().Body().Position().z, thug.Body().Position().z) << "the second one in the air leads behind the thug";
	EXPECT_THAT(Errors(), IsEmpty());
}

// Slot1 holds two attacks: a tap has to take him to the brute and leave the yank unused, a press
// of 45 frames has to finish the yank.
TEST_F(WebAttacksTest, ATapKicksAndAHeldButtonFetches)
{
	Game.Get<IInventoryService>()->AddCash(Cash(20000));
	Tap("SkillsBtn");
	TapPicture("Icon_Korvex");
	Tap("Skills");
	Buy("KorvexWebStrike");
	Buy("KorvexWebYank");
	Get<IUINavigator>().Show<BattleScreenViewModel>();
	Frames(60);

	const IActiveSkillsManager& skills = Hero().CombatManager().ActiveSkills();
	IUnit& thug = SpawnEnemy("Brute", {0, 0, 9});
	Frames(30);
	Press("Slot1", 60);
	// After 60 frames either the strike or the knee may be running, and both count as the kick.
	EXPECT_TRUE(skills.Get("KorvexWebStrike")->Status() == SkillStatus::Running
		|| skills.Get("KorvexWebKnee")->Status() == SkillStatus::Running);
	EXPECT_EQ(skills.Get("KorvexWebYank")->Status(), SkillStatus::Inactive);
	EXPECT_LT(Distance(Hero().Body().Position(), thug.Body().Position()), 2);
	Frames(300);

	// The kick may have moved the brute, so the 8 units are measured from where he is now. They
	// are far more than the 2.5 allowed below, so the two can't be close just because they started
	// close.
	Hero().Body().Transform().Place(thug.Body().Position() - Vector3::Forward * 8, Quaternion::Identity);
	Frames(10);
	Press("Slot1", 70, 45);
	EXPECT_EQ(skills.Get("KorvexWebYank")->Status(), SkillStatus::Success);
	EXPECT_LT(Distance(Hero().Body().Position(), thug.Body().Position()), 2.5f);
	EXPECT_THAT(Errors(), IsEmpty());
}

TEST_F(WebAttacksTest, WhoeverIsKickedOutOfAJumpIsKeptInTheAirByTapsAndComesDown)
{
	Game.Get<IInventoryService>()->AddCash(Cash(20000));
	Tap("SkillsBtn");
	TapPicture("Icon_Korvex");
	Tap("Skills");
	Buy("KorvexWebStrike");
	Buy("KorvexAirCombo");
	Get<IUINavigator>().Show<BattleScreenViewModel>();
	Frames(60);

	IUnit& thug = SpawnEnemy("Brute", {0, 0, 2});
	Hero().State().SetSkillEnergy(100);
	Frames(30);
	Press("SkillJump", 15);
	// Eleven taps with 10 frames after each fill at least 110 frames. The thug's height is read
	// right after the last one, while he still has to be up; 300 frames later both have to be on
	// the ground.
	for (int tap = 0; tap < 11; ++tap)
		Press("SkillAttack", 10);
	EXPECT_GT(thug.Body().Position().y, 1.5f);
	Frames(300);
	EXPECT_EQ(Hero().CombatManager().ActiveSkills().Get("KorvexAirCombo")->Status(), SkillStatus::Success);
	EXPECT_LT(thug.Health().CurrentHp(), thug.Health().MaxHp() - 75) << "a kick, three blows and the slam";
	EXPECT_LT(thug.Body().Position().y, 0.2f);
	EXPECT_LT(Hero().Body().Position().y, 0.2f);
	EXPECT_THAT(Errors(), IsEmpty());
}

// The skill is put in by hand under two different windows, to see that the battle screen builds
// its buttons from what the hero has when it opens.
TEST_F(BoughtSkillTest, HasItsButtonWheneverTheBattleScreenOpens)
{
	auto storm = std::make_shared<OrderedSkillGroupModel>();
	storm->Key = "Storm";
	storm->SkillFamily = "Skill";
	IActiveSkillsManager& skills = Hero().CombatManager().ActiveSkills();
	const std::vector<std::function<void()>> windows = {
		[this] { Tap("SkillsBtn"); },
		[this] { Get<IUINavigator>().Show<UnlockSkillScreenViewModel>(); },
	};
	for (const auto& leave : windows)
	{
		// leave refers into the vector, so the difference is its index, 0 or 1, and a failure
		// tells which window it was. With a copy in the loop the subtraction would have no
		// meaning.
		SCOPED_TRACE(&leave - windows.data());
		leave();
		Frames(60);
		skills.Add(storm);
		Get<IUINavigator>().Show<BattleScreenViewModel>();
		Frames(60);
		// Exactly one: a second child would mean that the button was added again to what the slot
		// already held.
		EXPECT_EQ(Scenes::Current().FindObject("Slot1")->ChildCount(), 1);
		EXPECT_THAT(Seen(), HasSubstr("Icon_ButtonSkill"));

		// Here the skill goes while the battle screen is open, and its picture has to be gone
		// after the next opening. The next window also starts without it this way.
		skills.Remove(*storm);
		leave();
		Frames(60);
		Get<IUINavigator>().Show<BattleScreenViewModel>();
		Frames(60);
		EXPECT_THAT(Seen(), Not(HasSubstr("Icon_ButtonSkill")));
	}
	EXPECT_THAT(Errors(), IsEmpty());
}
