/*
 * Checks the lessons that lead a player through the menus with an arrow, a dimmed background and a
 * lifted button. The fixture reads the name of what the arrow points at, can follow the arrow by
 * touching each target in turn, and can give skills, heroes and gadgets directly to bring the game
 * to the start of a lesson. Most steps are then a touch followed by a question about the arrow.
 * After a popup has come or gone, frames must pass before the question, because the arrow follows
 * what is on the screen.
 */
#include "app/testing/IDebugOptionsPanel.h"
#include "app/windows/OpenShop.h"
#include "engine/canvas/Rectangle.h"
#include "game/flow/IPlayerFactory.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/player/ITutorialService.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/skills/ICharacterSkillService.h"
#include "metagame/rules/skills/IGadgetSkillService.h"
#include "tests/play/ProgressRun.h"
#include "ui/battle/marks/TutorialPopupView.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/popups/SettingsPopupViewModel.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;
using testing::StartsWith;

namespace {

struct MenuLessonsTest : GameRuns
{
	// The remote configuration is handed to the game when it starts, so a fixture that needs other
	// settings must pass them here.
	explicit MenuLessonsTest(const char* remote = "{}") : Game(Folder, remote) {}

	// The name of what the player is shown to touch.
	std::string PointedAt()
	{
		const auto* arrow = Scenes::Current().Find<TutorialArrowView>();
		const Rectangle* target = arrow ? arrow->FindTarget() : nullptr;
		// Each question also checks that the arrow is drawn exactly when it has a target. An empty
		// name means that nothing is pointed at.
		EXPECT_EQ(target != nullptr, arrow && arrow->Arrow->IsActiveInHierarchy());
		return target ? target->Object().Name() : "";
	}

	// Touches whatever the arrow shows, and tells what that was.
	std::vector<std::string> FollowArrow()
	{
		std::vector<std::string> way;
		// Ends when the arrow has no target. The limit keeps a lesson that goes round in circles
		// from running forever; it then gives ten names, and the comparison fails.
		while (way.size() < 10)
		{
			// Looked up again in each round, since the touch before may have opened another
			// window.
			const auto* arrow = Scenes::Current().Find<TutorialArrowView>();
			const Rectangle* target = arrow ? arrow->FindTarget() : nullptr;
			if (!target)
				break;
			way.push_back(target->Object().Name());
			Game.Tap(target->Object());
			Game.Frames(240); // what was bought shines
		}
		return way;
	}

	// Makes the content from the arguments and applies it as the game's own service does, without
	// any shop or menu.
	template<class Content, class... Arguments>
	void Give(Arguments... arguments)
	{
		Game.Get<IContentService>()->TryApplyContent(std::make_shared<Content>(arguments...));
	}

	ProgressRun Game;
};

} // namespace

TEST_F(MenuLessonsTest, AnArrowLeadsToTheFirstSkillAndStandsInNobodysWay)
{
	EXPECT_EQ(PointedAt(), "SkillsBtn");
	Game.Tap("SkillsBtn");
	EXPECT_EQ(PointedAt(), "Skills");
	// Leaving halfway doesn't end the lesson: the arrow goes back to its first step.
	Game.Tap("BackButton");
	EXPECT_EQ(PointedAt(), "SkillsBtn") << "he doesn't want to";
	Game.Get<IUINavigator>()->Show<SettingsPopupViewModel>(true);
	Game.Frames(60);
	EXPECT_EQ(PointedAt(), "");
	Game.Get<IUINavigator>()->Back();
	Game.Frames(60);

	Game.Tap("SkillsBtn");
	Game.Tap("Skills");
	EXPECT_THAT(PointedAt(), StartsWith("SkillCell"));
	const int cash = Game.Cash();
	Game.TapPicture("Icon_KorvexWebStrike");
	EXPECT_EQ(PointedAt(), "UnlockButton");
	// Kept from the moment it is the target, so that the same button can be checked after the
	// lesson, when the arrow no longer leads to it.
	const SceneObject& button = Scenes::Current().Find<TutorialArrowView>()->FindTarget()->Object();
	const auto* point = Scenes::Current().Find<TutorialPointView>();
	EXPECT_TRUE(point->Background->IsActiveInHierarchy()) << "all else is dimmed";
	EXPECT_TRUE(button.Find<Canvas>()->OverridesSorting) << "it lies above that";
	const float size = button.LocalScale().x;
	Game.Frames(10);
	EXPECT_NE(button.LocalScale().x, size) << "it pulses";
	Game.Tap("UnlockButton");
	Game.Frames(300);
	// When the skill is bought, the dimming must go and the button return to its usual layer; a
	// button that stayed lifted would lie above later windows.
	EXPECT_FALSE(point->Background->IsActiveInHierarchy() || button.Find<Canvas>()->OverridesSorting);
	// The skill costs 100.
	EXPECT_EQ(Game.Cash(), cash - 100);
	EXPECT_EQ(PointedAt(), "") << "he has learnt it";
	EXPECT_THAT(Game.Complaints(), IsEmpty());
}

TEST_F(MenuLessonsTest, AButtonIsLiftedOnlyWhileItCanBeTouched)
{
	const auto isLifted = [](const char* button) {
		const bool isDimmed = Scenes::Current().Find<TutorialPointView>()->Background->IsActiveInHierarchy();
		const SceneObject* object = Scenes::Current().FindObject(button);
		// The background is dimmed exactly when the button is lifted, and a button that doesn't
		// exist counts as not lifted. So the answer holds for both.
		EXPECT_EQ(isDimmed, object && object->Find<Canvas>()->OverridesSorting);
		return isDimmed;
	};
	Game.Tap("SkillsBtn");
	Game.Tap("Skills");
	Game.TapPicture("Icon_KorvexWebStrike");
	EXPECT_TRUE(isLifted("UnlockButton"));

	// Remembered while the button is free, to touch the same spot once the shop lies over it. A
	// touch by name wouldn't show which of the two receives it.
	const Vector2 button = Touches::CentreOf(*Scenes::Current().FindObject("UnlockButton"));
	OpenShop(*Game.Get<IPopupProvider>());
	Game.Frames(60);
	EXPECT_FALSE(isLifted("UnlockButton"));
	EventSystem::Current().Tap(button);
	Game.Frames(300);
	EXPECT_FALSE(Game.Get<ICharacterSkillService>()->IsObtained(SkillId("KorvexWebStrike"))) << "he touches the shop";
	Game.Get<IPopupProvider>()->Get<ShopPopupViewModel>(true)->Hide.Execute();
	Game.Frames(60);
	EXPECT_TRUE(isLifted("UnlockButton"));

	Game.Tap("BigBackButton");
	EXPECT_FALSE(isLifted("UnlockButton"));
	EXPECT_THAT(PointedAt(), StartsWith("SkillCell")) << "the lesson goes on";

	// With the skill owned the first lesson is over, and the gadget starts the one about
	// equipping.
	Give<SkillContent>(SkillId("KorvexWebStrike"), 1);
	Give<GadgetContent>(GadgetId("WebShot"));
	Game.Tap("BackButton");
	Game.Tap("SkillsBtn");
	Game.Tap("Gadgets");
	Game.TapPicture("WebShot");
	EXPECT_TRUE(isLifted("EquipButton"));
	// The upgrades cover the button before it was touched, so it has to be let down although the
	// lesson isn't finished.
	Game.Tap("UpgradeButton");
	EXPECT_FALSE(isLifted("EquipButton"));
	EXPECT_THAT(Game.Complaints(), IsEmpty());
}

TEST_F(MenuLessonsTest, ALessonOutlastsWhateverComesInBetween)
{
	struct Case
	{
		const char* What;
		std::function<void()> Comes;
	};
	const std::vector<Case> cases = {
		{"another hero", [this] { Game.Get<IPlayerFactory>()->SpawnPlayer(Game.Get<IHeroesSquadService>()->SelectedMember()); }},
		{"another mission", [this] { Game.Get<IDebugOptionsPanel>()->Use("SetLevel = 2; Set Level"); }},
		{"another scene", [this] { VisitScene(Game.Engine, "Street"); }},
	};
	// The cases follow each other in one game. The arrow asked for at the start of a case
	// therefore also proves that the lesson outlasted the case before.
	for (const Case& is : cases)
	{
		SCOPED_TRACE(is.What);
		EXPECT_EQ(PointedAt(), "SkillsBtn");
		is.Comes();
		Game.Frames(60 * 10);
		EXPECT_THAT(Game.Complaints(), IsEmpty());
	}
}

TEST_F(MenuLessonsTest, WhatIsNewIsTriedOut)
{
	// Owning this skill keeps the lesson about the first one from taking the arrow.
	Give<SkillContent>(SkillId("KorvexWebStrike"), 1);
	Give<CharacterContent>(CharacterId::Varu, 1);
	Game.Frames(60);
	// A single touch is enough to choose the new hero.
	EXPECT_THAT(FollowArrow(), SizeIs(1));
	EXPECT_EQ(Game.Get<IHeroesSquadService>()->SelectedMember().CharacterId(), CharacterId::Varu);

	Give<GadgetContent>(GadgetId("WebShot"));
	Game.Get<IInventoryService>()->AddCash(Cash(100));
	Game.Frames(60);
	// One unbroken way of seven touches: it equips the gadget and goes on to buy its first upgrade
	// with the cash given above.
	EXPECT_THAT(FollowArrow(), ElementsAre("SkillsBtn", "HeroButton(Clone)", "Gadgets", "GadgetSlot(Clone)",
		"EquipButton", "UpgradeButton", "UnlockButton"));
	EXPECT_TRUE(Game.Get<IGadgetSkillService>()->IsObtained(SkillId("WebShotCharges")));

	// Fifteen won missions are only reported and not played, which is enough for the goal of the
	// suit below.
	for (int i = 0; i < 15; ++i)
		Game.Get<IGameMetricWriter>()->WriteMetric(CompleteMissionMetric{MissionFamily::Side, MissionType::Fight, true});
	// Marked as done so that its lesson doesn't come before the one about suits.
	Game.Get<ITutorialService>()->CompleteSequence(TutorialSequenceId::BattlePass);
	Game.Get<IUINavigator>()->Back();
	Game.Frames(60);
	EXPECT_THAT(FollowArrow(), ElementsAre("SkillsBtn", "Skins", "SkinCell(Clone)"));
	// The suit belongs to Varu, who has been the selected hero since the first part of this test.
	EXPECT_TRUE(Game.Get<IContentService>()->HasUniqueContent(CharacterSkinContent(CharacterSkinId("VaruRescuer"))));
	EXPECT_THAT(Game.Complaints(), IsEmpty());
}

TEST_F(MenuLessonsTest, TheArrowLeadsToTheUpgradeThatItMeans)
{
	Give<SkillContent>(SkillId("KorvexWebStrike"), 1);
	Give<GadgetContent>(GadgetId("WebShot"));
	Game.Get<IInventoryService>()->AddCash(Cash(1000));
	// With equipping marked as learnt, the arrow is free to lead to the upgrades.
	Game.Get<ITutorialService>()->CompleteSequence(TutorialSequenceId::GadgetEquip);
	Game.Tap("SkillsBtn");
	Game.Tap("Gadgets");
	Game.TapPicture("WebShot");
	Game.Tap("UpgradeButton");
	// Another upgrade than the one meant is opened, so the arrow leads back to a cell and not to
	// the button that would buy this one.
	Game.TapPicture("Icon_WebShotReload");
	EXPECT_THAT(PointedAt(), StartsWith("SkillCell"));
	Game.TapPicture("Icon_WebShotCharges");
	EXPECT_EQ(PointedAt(), "UnlockButton");
	EXPECT_THAT(Game.Complaints(), IsEmpty());
}

TEST_F(MenuLessonsTest, TheArrowShowsAnotherHeroHoweverTheSpinnerTurns)
{
	Give<SkillContent>(SkillId("KorvexWebStrike"), 1);
	Give<CharacterContent>(CharacterId::Varu, 1);
	Give<CharacterContent>(CharacterId::VuvaVor, 1);
	Game.Frames(60);
	const Vector2 middle = Touches::CentreOf(*Scenes::Current().FindObject("Spinner"));
	// The finger stays down from 0 to 600 in steps of 20, so the arrow is asked at 31 positions of
	// the spinner, also between two heroes.
	for (float moved = 0; moved <= 600; moved += 20)
	{
		Input::Current().Touch(1, middle + Vector2{0, moved});
		Game.Frames(2);
		const Rectangle* target = Scenes::Current().Find<TutorialArrowView>()->FindTarget();
		ASSERT_TRUE(target) << moved;
		// The hero is recognised by the icon that shares a parent with the target. Korvex is the
		// one already played, so the arrow may never point at him.
		EXPECT_NE(target->Object().Parent()->FindChild("CharacterIcon")->Find<Image>()->Sprite.View(), "Icon_Korvex") << moved;
	}
	Input::Current().Lift(1);
	Game.Frames(60);
	EXPECT_THAT(Game.Complaints(), IsEmpty());
}

struct DistrictLessonsTest : MenuLessonsTest
{
	// Turns the battle pass off, so that its lesson can't mix with those about districts.
	DistrictLessonsTest() : MenuLessonsTest(R"({ "Version": "districts", "GameFeatures": { "IsBattlePassEnabled": false } })") {}
};

TEST_F(DistrictLessonsTest, ShowTheFirstRewardAndTheSecondDistrict)
{
	Give<SkillContent>(SkillId("KorvexWebStrike"), 1);
	Game.WinMissions(4);
	ASSERT_TRUE(Game.Comes("UnlockBusinessProgressionViewMediator"));
	Game.Tap("Button");
	Game.Frames(60 * 5);
	EXPECT_THAT(FollowArrow(), ElementsAre("DistrictReward(Clone)"));
	Game.Tap("ExitButton");
	Game.Frames(300);
	Game.Tap("CloseButton");
	// Written straight into the saved state, which spares the test from playing up to the second
	// district.
	Game.Get<IGameStateStorage>()->Get().CampaignProgress->CurrentLevel = 20;
	Game.Get<IInventoryService>()->AddCash(Cash(1));
	Game.Frames(60);
	// This time the arrow starts outside the window and leads through the button to the tab of the
	// district.
	EXPECT_THAT(FollowArrow(), ElementsAre("ProgressionBtn", "DistrictTab(Clone)"));
	EXPECT_THAT(Game.Complaints(), IsEmpty());
}
