/*
 * Leads the player through the heroes' screen by taps: buying skills and suits, putting on
 * gadgets, watching ads, visiting the battle pass and leaving halfway. The fixture opens the
 * battle screen with an empty wallet, so a test gives exactly the cash it needs. Outcomes are read
 * from the printed canvas and from the game's services, since a window can show something that the
 * state doesn't hold. While the screen is open, time stands still and the camera of the hero's
 * stand is active. Where a test must act during an unlock, it taps through EventSystem and lets
 * only a few frames pass.
 */
#include "engine/cameras/Camera.h"
#include "engine/frame/FrameLoop.h"
#include "engine/rendering/MeshRenderer.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/CharacterParts.h"
#include "metagame/rules/gadgets/GadgetSet.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/skills/ISkillProvider.h"
#include "metagame/rules/skills/Skill.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "metagame/state/BattlePassState.h"
#include "metagame/state/GameState.h"
#include "tests/game/units/UnitWorld.h"
#include "tests/play/Touches.h"
#include "tests/ui/LooksRight.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/heroes/IViewGadgetSelectionProvider.h"
#include "ui/heroes/SkillsScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/popups/LoadingPopupViewModel.h"

using namespace rooftop;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

// Between two fights the player looks after his heroes, with his fingers on the canvas.

namespace {

struct HeroesScreenTest : UnitWorld, Touches
{
	// UnitWorld is the first base, so Game already exists when its engine is handed to Touches.
	HeroesScreenTest() : Touches(Game.Engine)
	{
		Get<IUINavigator>().Show<LoadingPopupViewModel>(true);
		Get<IUINavigator>().Show<BattleScreenViewModel>();
		// Adding the negative of what is in hand leaves exactly 0, whatever the game starts with.
		Game.Get<IInventoryService>()->AddCash(Cash(-CashInHand()));
		Frames(60);
	}

	static bool IsPaused() { return FrameLoop::Current().Time().TimeScale() == 0; }

	// Gathers errors first and exceptions after them. Warnings are not among them.
	std::vector<std::string> Errors() const
	{
		std::vector<std::string> errors = Game.LoggedAs(LogType::Error);
		std::ranges::move(Game.LoggedAs(LogType::Exception), std::back_inserter(errors));
		return errors;
	}

	int CashInHand() { return Game.Get<IInventoryService>()->GetCash().Amount.Value(); }
	std::shared_ptr<Character> Hero(CharacterId id) { return Game.Get<ICharacterProvider>()->Get(id); }
	bool Has(std::string_view skill) { return Game.Get<ISkillProvider>()->Get(SkillId(skill))->IsObtained(); }

	// The camera that shows the hero, and how much of him is lit.
	static const SceneObject& Stand() { return *Scenes::Current().FindObject("UnitStand(Clone)"); }
	static bool IsHeroShown() { return Stand().FindInChildren<Camera>()->Object().IsActive(); }
	// Reads the share from the last material of the hero's mesh, so the mesh needs at least one
	// material and the lit one must stay at the end.
	static float LitShare()
	{
		static const ShaderProperty percent("_Percent");
		const auto& materials = Stand().FindChild("CharacterRoot")->FindInChildren<SkinnedMeshRenderer>()->Materials;
		return *materials[materials.Count() - 1]->Floats.Find(percent);
	}
};

} // namespace

TEST_F(HeroesScreenTest, ABadgeLeadsToWhatThePlayerCanBuyAndPutOn)
{
	EXPECT_THAT(Seen(), Not(HasSubstr("HeroesBadge"))) << "he can't pay anything";
	Game.Get<IInventoryService>()->AddCash(Cash(5000));
	Game.Get<IContentService>()->TryApplyContent(std::make_shared<GadgetContent>(GadgetId("WebShot")));
	Frames(12);
	EXPECT_THAT(Seen(), HasSubstr("HeroesBadge"));
	Tap("SkillsBtn");
	EXPECT_TRUE(IsPaused());
	EXPECT_TRUE(IsHeroShown());
	EXPECT_THAT(Seen(), HasSubstr("\"Korvex\""));
	EXPECT_EQ(Game.CountAllocationsOfASecond(), 0);

	// Noted before the purchase, so that the check below compares the loss with the 100 shown as
	// the price.
	const int cash = CashInHand();
	Tap("Skills");
	// The same skill is opened twice: locked now, and open once KorvexWebStrike has been bought.
	TapPicture("Icon_KorvexAirCombo");
	EXPECT_THAT(Seen(), HasSubstr("LockedSkillView")) << "another one comes before it";
	Tap("BigBackButton");
	TapPicture("Icon_KorvexWebStrike");
	EXPECT_THAT(Seen(), HasSubstr("\"100\""));
	Tap("UnlockButton");
	// The unlock plays for a while with input switched off, so the next tap has to wait until it
	// is over.
	Frames(300);
	EXPECT_TRUE(Has("KorvexWebStrike"));
	EXPECT_EQ(CashInHand(), cash - 100);
	Tap("BigBackButton");
	TapPicture("Icon_KorvexAirCombo");
	EXPECT_THAT(Seen(), Not(HasSubstr("LockedSkillView"))) << "it opens this one";
	Tap("BigBackButton");

	Tap("Gadgets");
	TapPicture("WebShot");
	Tap("EquipButton");
	EXPECT_TRUE(Hero(CharacterId::Korvex)->GadgetSet().IsGadgetEquipped(GadgetId("WebShot")));
	Tap("UpgradeButton");
	Tap("UnlockButton");
	Frames(300);
	// Either upgrade will do; the test doesn't depend on which one is offered first.
	EXPECT_TRUE(Has("WebShotCharges") || Has("WebShotReload"));
	Tap("BigBackButton");

	Game.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterContent>(CharacterId::Varu, 1));
	TapPicture("Icon_Varu");
	Tap("Skins");
	TapPicture("Icon_VaruStone");
	EXPECT_EQ(Hero(CharacterId::Varu)->CurrentSkin(), CharacterSkinId("VaruStone"));

	// The button is looked up below Safe, so that another BackButton in the scene can't be taken
	// for it.
	Tap(*Scenes::Current().FindObject("Safe")->FindChild("BackButton"));
	EXPECT_THAT(Seen(), HasSubstr("SkillsBtn"));
	EXPECT_FALSE(IsPaused());
	EXPECT_FALSE(IsHeroShown());
	EXPECT_TRUE(EventSystem::Current().IsEnabled());

	// The screen was left on Varu's suits, but must not open there again.
	Tap("SkillsBtn");
	EXPECT_THAT(Seen(), HasSubstr("NameObtainLabel")) << "it opens on the hero himself, wherever it was left";
	EXPECT_THAT(Seen(), Not(HasSubstr("Families")));
	EXPECT_THAT(Errors(), IsEmpty());
}

TEST_F(HeroesScreenTest, WatchedAdsBringAHeroNearerUntilHeIsThePlayers)
{
	Tap("SkillsBtn");
	TapPicture("Icon_Varu");
	EXPECT_THAT(Seen(), HasSubstr("\"0%\""));
	// The lit part of the figure follows the percentage: 0 at first, about 0.2 after one ad, and 1
	// when he is obtained.
	EXPECT_EQ(LitShare(), 0);
	Tap("Gadgets");
	EXPECT_THAT(Seen(), HasSubstr("\"0%\"")) << "he has none yet";

	Tap("BoostButton");
	Frames(400);
	EXPECT_THAT(Seen(), HasSubstr("\"20%\""));
	EXPECT_THAT(Seen(), HasSubstr("AdsTimer"));
	EXPECT_NEAR(LitShare(), 0.2f, 0.02f);

	// One ad brought 20%. With these 70 parts he is so near that the next ad completes him.
	Game.Get<IInventoryService>()->AddCharacterParts(CharacterParts(CharacterId::Varu, 70));
	// A timer holds back the next ad, so the clock is set ten minutes ahead instead of letting
	// frames run that long.
	WallClock::Current().SetUtcNow(WallClock::Current().UtcNow() + Duration::FromMinutes(10));
	Frames(120);
	Tap("BoostButton");
	Frames(600);
	EXPECT_TRUE(Hero(CharacterId::Varu)->IsObtained());
	EXPECT_THAT(Seen(), HasSubstr("NameObtainLabel"));
	EXPECT_EQ(LitShare(), 1);
	// The screen that presents the new hero has to be closed before the tabs below can be used.
	Tap(*Scenes::Current().FindObject("CharacterObtainedScreen")->FindChild("Button"));

	Game.Get<IInventoryService>()->AddCash(Cash(250));
	Tap("Skills");
	TapPicture("Icon_VaruSlam");
	Tap("UnlockButton");
	Frames(300);
	EXPECT_TRUE(Has("VaruSlam"));
	EXPECT_THAT(Errors(), IsEmpty());
}

TEST_F(HeroesScreenTest, WhatIsPaidComesAlsoIfThePlayerLeavesInTheMiddle)
{
	Game.Get<IInventoryService>()->AddCash(Cash(100));
	Tap("SkillsBtn");
	Tap("Skills");
	TapPicture("Icon_KorvexWebStrike");
	// Only two frames follow this tap, so the test stops in the middle of the unlock, while input
	// is off.
	EventSystem::Current().Tap(CentreOf(*Scenes::Current().FindObject("UnlockButton")));
	Frames(2);
	EXPECT_FALSE(EventSystem::Current().IsEnabled()) << "the skill shines";
	Get<IUINavigator>().Back();
	// No frame passes between going back and this check, so leaving itself must switch input on
	// again. If that were left to the end of the animation, the player would be stuck for a while.
	EXPECT_TRUE(EventSystem::Current().IsEnabled());
	Frames(300);
	EXPECT_TRUE(Has("KorvexWebStrike"));
	// The wallet held 100 and the skill cost 100. The second skill therefore can't be paid and
	// leads to the shop.
	EXPECT_EQ(CashInHand(), 0);

	Tap("SkillsBtn");
	Tap("Skills");
	TapPicture("Icon_KorvexWebYank");
	Tap("UnlockButton");
	EXPECT_THAT(Seen(), HasSubstr("ShopPopup")) << "he can't pay it";
	EXPECT_FALSE(Has("KorvexWebYank"));
}

TEST_F(HeroesScreenTest, AnUpgradeIsReportedAlsoIfThePlayerLooksAtNoGadgetAnyMore)
{
	Game.Get<IInventoryService>()->AddCash(Cash(5000));
	Game.Get<IContentService>()->TryApplyContent(std::make_shared<GadgetContent>(GadgetId("WebShot")));
	Tap("SkillsBtn");
	Tap("Gadgets");
	TapPicture("WebShot");
	Tap("UpgradeButton");
	EventSystem::Current().Tap(CentreOf(*Scenes::Current().FindObject("UnlockButton")));
	Frames(2);
	Get<IUINavigator>().Back();
	// Clears the selection while the upgrade is still under way. Whatever reports it at the end
	// must not count on a selected gadget.
	Get<IViewGadgetSelectionProvider>().SelectGadget({});
	Frames(300);
	EXPECT_TRUE(Has("WebShotCharges") || Has("WebShotReload"));
	EXPECT_THAT(Errors(), IsEmpty());
}

TEST_F(HeroesScreenTest, AWatchedAdBringsItsSkillBeforeItShines)
{
	Tap("SkillsBtn");
	Tap("Skills");
	TapPicture("Icon_KorvexWebStrike");
	EventSystem::Current().Tap(CentreOf(*Scenes::Current().FindObject("AdsButton")));
	// Stops at the first frame in which input is off, which is when the skill begins to shine. The
	// skill must be owned at that moment already, not only after the 300 frames below.
	for (int frame = 0; frame < 300 && EventSystem::Current().IsEnabled(); ++frame)
		Frames(1);
	EXPECT_TRUE(Has("KorvexWebStrike")) << "he may close the game now";
	Frames(300);
	EXPECT_TRUE(EventSystem::Current().IsEnabled());
	EXPECT_THAT(Seen(), HasSubstr("UnlockedRoot"));
	EXPECT_THAT(Errors(), IsEmpty());
}

TEST_F(HeroesScreenTest, WhoeverLeavesInTheMiddleIsBackInPlayAndFindsAllInOrder)
{
	Game.Get<IInventoryService>()->AddCash(Cash(5000));
	Game.Get<IContentService>()->TryApplyContent(std::make_shared<GadgetContent>(GadgetId("WebShot")));
	// Each way ends in a different part of the screen and starts again from the battle screen.
	// State left behind by one way would therefore show in the next.
	const std::vector<std::vector<std::string>> ways = {
		{"Icon_Varu"},
		{"Skills", "Icon_KorvexWebStrike"},
		{"Gadgets", "WebShot", "UpgradeButton"},
		{"Skins", "Icon_KorvexDefault"},
	};
	for (const std::vector<std::string>& way : ways)
	{
		SCOPED_TRACE(way.back());
		Tap("SkillsBtn");
		EXPECT_TRUE(IsPaused());
		EXPECT_TRUE(IsHeroShown());
		EXPECT_THAT(Seen(), HasSubstr("NameObtainLabel"));
		// A step may name an object or a picture. The object is tried first, and only if there is
		// none is the step taken for a picture.
		for (const std::string& step : way)
			Scenes::Current().FindObject(step) ? Tap(step) : TapPicture(step);
		Frames(60);
		// Counted while the screen stands open and nobody touches it.
		EXPECT_EQ(Game.CountAllocationsOfASecond(), 0);
		Get<IUINavigator>().Back(); // the phone's own button
		Frames(60);
		EXPECT_THAT(Seen(), HasSubstr("SkillsBtn"));
		EXPECT_THAT(Seen(), Not(HasSubstr("SkillsScreen")));
		EXPECT_FALSE(IsPaused());
		EXPECT_FALSE(IsHeroShown());
		EXPECT_TRUE(EventSystem::Current().IsEnabled());
	}
	EXPECT_THAT(Errors(), IsEmpty());
}

TEST_F(HeroesScreenTest, ASuitWaitsForItsHero)
{
	Game.Get<IInventoryService>()->AddCash(Cash(3000));
	Tap("SkillsBtn");
	TapPicture("Icon_Varu");
	Tap("Skins");
	TapPicture("Icon_VaruStone");
	// The suit took all 3000, although its hero isn't obtained yet.
	EXPECT_EQ(CashInHand(), 0);
	Game.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterContent>(CharacterId::Varu, 1));
	// Obtaining the hero puts the default suit on him. The bought one must still be owned, which
	// the next check shows.
	EXPECT_EQ(Hero(CharacterId::Varu)->CurrentSkin(), CharacterSkinId("VaruDefault")) << "until the player changes it";
	EXPECT_TRUE(Game.Get<IContentService>()->HasUniqueContent(CharacterSkinContent(CharacterSkinId("VaruStone"))));
	EXPECT_THAT(Errors(), IsEmpty());
}

TEST_F(HeroesScreenTest, HeroesOfTheBattlePassLeadThere)
{
	// The experience is written straight into the state, before the heroes' screen is opened and
	// can read it.
	Game.Get<IGameStateStorage>()->Get().BattlePassState->Experience = 6000;
	Tap("SkillsBtn");
	TapPicture("Icon_Zuveruzo");
	EXPECT_THAT(Seen(), HasSubstr("BattlePassFreeButton"));
	Tap("BattlePassFreeButton");
	EXPECT_THAT(Seen(), HasSubstr("BattlePassScreen"));
	EXPECT_THAT(Seen(), Not(HasSubstr("SkillsScreen")));
	Frames(60 * 5); // all rewards pass by

	// The other way round too.
	Get<IUINavigator>().Show<SkillsScreenViewModel>();
	// Now the heroes' screen is shown directly and not by its button. Closing the battle pass must
	// end on the battle screen, not lead back and forth between the two windows.
	TapPicture("Icon_Zuveruzo");
	Tap("BattlePassFreeButton");
	Tap("CloseButton");
	EXPECT_THAT(Seen(), HasSubstr("SkillsBtn")) << "once is enough";
}

TEST_F(HeroesScreenTest, NothingIsCutOffWhomeverThePlayerLooksAt)
{
	// Two gadgets are given first, so that the Gadgets tab has something to lay out.
	for (const char* gadget : {"WebShot", "StunTurret"})
		Game.Get<IContentService>()->TryApplyContent(std::make_shared<GadgetContent>(GadgetId(gadget)));
	Tap("SkillsBtn");
	// Found once and used for all checks, so the screen must stay open until the test ends.
	const SceneObject& screen = *Scenes::Current().FindObject("SkillsScreen(Clone)");
	// Korvex comes last on purpose: the tabs and skills looked at below are those of the hero
	// chosen here.
	for (const char* hero : {"Icon_Varu", "Icon_VuvaVor", "Icon_Zovozizad", "Icon_Ruved", "Icon_Korvex"})
	{
		TapPicture(hero);
		EXPECT_THAT(FindFaultsOfLook(screen), IsEmpty()) << hero;
	}
	for (const char* tab : {"Skills", "Gadgets", "Skins"})
	{
		Tap(tab);
		EXPECT_THAT(FindFaultsOfLook(screen), IsEmpty()) << tab;
	}
	Tap("Skills");
	for (const char* skill : {"Icon_KorvexWebSwingAttack", "Icon_KorvexAirCombo"}) // much to tell, and many taps
	{
		TapPicture(skill);
		EXPECT_THAT(FindFaultsOfLook(screen), IsEmpty()) << skill;
		// Goes back to the list, where the next skill's picture can be tapped.
		Tap("BigBackButton");
	}
}
