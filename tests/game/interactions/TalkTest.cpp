/*
 * Lets the hero walk up to a neighbour, plays their conversation and disturbs it in various ways,
 * to check that the player gets control back. The configuration is a list of start actions: they
 * take away input and battle UI, turn the neighbour and the camera, show the conversation, and
 * then undo what they changed. Entering the neighbour's zone starts the list, and TalkToTheEnd
 * clicks through the screen until it closes. The tests finish with ExpectThatHeCanPlay, which
 * looks at the screen, the hero, his input, the camera and the joystick.
 */
#include "base/records/Json.h"
#include "engine/scene/Scenes.h"
#include "game/camera/CameraType.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/combat/DamageObject.h"
#include "game/interactions/UnitInteractionConfiguration.h"
#include "game/interactions/UnitInteractionController.h"
#include "game/missions/ScreenHelper.h"
#include "game/movement/ITriggerCollisionDetector.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "tests/game/units/UnitWorld.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/input/InputPopupViewModel.h"
#include "ui/battle/talks/ConversationScreenView.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IViewNavigationTrackingService.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/popups/SettingsPopupViewModel.h"

using namespace rooftop;

namespace {

// The player comes to somebody who talks to him.
struct TalkTest : UnitWorld
{
	using UnitWorld::Game;
	using UnitWorld::Get;
	using UnitWorld::Pass;
	using UnitWorld::SpawnHero;

	TalkTest()
	{
		// The battle screen has to be there first, as it is the one a finished talk returns to.
		Get<IUINavigator>().Show<BattleScreenViewModel>();
		auto& talk = *Neighbour->Body().Transform().Find<UnitInteractionController>();
		talk.SetConfiguration(*Talk);
		// The hero starts 6 away from the neighbour, outside this radius, and ComeNear puts him 1
		// away, inside it.
		talk.Zone().SetRadius(2);
		talk.SetInteractionState(true);
	}

	UnitInteractionController& Controller() { return *Neighbour->Body().Transform().Find<UnitInteractionController>(); }

	void ComeNear()
	{
		Hero().Body().Transform().SetPosition(Neighbour->Body().Position() - Vector3::Forward);
		// Two seconds leave time for the turn of 0.3 seconds and for the conversation screen to
		// open.
		Pass(2);
	}

	// Asked anew on each call, because another hero may have taken the place of First in the
	// middle of a test.
	IUnit& Hero() { return *Get<IPlayerProvider>().Player(); }
	const std::string& OnTop() { return Get<IViewNavigationTrackingService>().CurrentViewName(); }
	bool IsTalking() { return OnTop() == "ConversationScreenViewMediator"; }

	// He takes the first answer each time.
	void TalkToTheEnd()
	{
		ConversationScreenViewModel& screen = *Get<IWindowProvider>().GetScreen<ConversationScreenViewModel>();
		// The limit of 20 steps keeps a talk that doesn't end from hanging the test; the checks
		// that follow would then fail.
		for (int step = 0; step < 20 && IsTalking(); ++step)
		{
			const auto& view = *Scenes::Current().FindObject("Canvas")->FindInChildren<ConversationScreenView>();
			// While answers are shown, one has to be chosen to go on; otherwise the next line is
			// requested.
			if (view.ShortAnswers[0].Button->Object().IsActive())
				screen.ClickShortAnswerButton.Execute(0);
			else
				screen.RequestNextAction.Execute();
			// Stops waiting in the very frame in which the talk closes, so that a caller can still
			// act at that moment.
			for (int frame = 0; frame < 6 && IsTalking(); ++frame)
				Pass(1.0f / 60);
		}
	}

	void ExpectThatHeCanPlay()
	{
		EXPECT_EQ(OnTop(), "BattleScreenViewMediator");
		// Hero dereferences the player, so a missing one has to end this check here.
		ASSERT_TRUE(Get<IPlayerProvider>().Player());
		EXPECT_TRUE(Hero().IsActive());
		EXPECT_FALSE(Hero().State().DisableMovementInput());
		EXPECT_FALSE(Hero().State().DisableSkillInput());
		EXPECT_FALSE(Get<ICameraManager>().GetCamera(CameraType::Static)->IsActive());
		EXPECT_TRUE(Scenes::Current().FindObject("Joystick")) << "the buttons are there again";
	}

	static Owned<UnitInteractionConfiguration> ReadTalk(std::string_view conversation)
	{
		// The last three actions reverse the earlier ones. They work through defaults: without
		// IsDisable input is given back, and without ActivateUI the interface is hidden.
		return ReadDocument<UnitInteractionConfiguration>(R"({ "StartActions": [
			{ "$type": "DisablePlayerInputAction", "IsDisable": true },
			{ "$type": "SetActiveUi" },
			{ "$type": "TurnToPlayerAction", "Duration": 0.3 },
			{ "$type": "SetCameraToDialogueAction" },
			{ "$type": "ShowConversationAction", "BaseConversationId": ")" + std::string(conversation) + R"(" },
			{ "$type": "ResetCameraAction" },
			{ "$type": "SetActiveUi", "ActivateUI": true },
			{ "$type": "DisablePlayerInputAction" }
		] })");
	}

	const Owned<UnitInteractionConfiguration> Talk = ReadTalk("Chestnuts");
	IUnit& First = SpawnHero("Korvex", {0, 0, -6});
	// A Ref and not a plain reference, because some of the moments destroy him while the test goes
	// on.
	Ref<IUnit> Neighbour = SpawnNeutral("Passerby", {0, 0, 0});
};

struct Moment
{
	const char* Name;
	// A plain function pointer, so the lambdas can't capture anything. They work through the test
	// they are given, and reach the members of UnitWorld that TalkTest makes public with its using
	// lines.
	void (*Happen)(TalkTest& talk);
};

struct TalkEndsTest : TalkTest, testing::WithParamInterface<Moment>
{
};

void Kill(IUnit& unit)
{
	auto hit = std::make_shared<DamageObject>();
	hit->Damage = 100000;
	unit.TakeHit(hit);
}

// Each of these happens while the conversation is on the screen. The second hero appears once
// inside the zone, 1 away from the neighbour, and once 20 away, far outside it.
const Moment Moments[] = {
	{"NothingHappens", [](TalkTest&) {}},
	{"AnotherHeroComes", [](TalkTest& talk) { talk.SpawnHero("Varu", {0, 0, -1}); }},
	{"AnotherHeroComesFarAway", [](TalkTest& talk) { talk.SpawnHero("Varu", {0, 0, -20}); }},
	{"TheOtherDies", [](TalkTest& talk) { Kill(*talk.Neighbour); }},
	{"TheOtherIsGone", [](TalkTest& talk) { talk.Neighbour->Body().Destroy(); }},
	{"TheOtherHasNoTimeAnyMore", [](TalkTest& talk) { talk.Controller().SetInteractionState(false); }},
	{"AMissionIsWon",
		[](TalkTest& talk) {
			SetActiveScreens(talk.Get<IWindowProvider>(), MissionScreens(ScreenShowType::ShowAndMakeVisible));
			talk.Pass(0.1f);
			EXPECT_FALSE(talk.IsTalking());
		}},
	{"AnotherWindowOpens",
		[](TalkTest& talk) {
			// The popup lies over the talk for a second, and then the battle screen is shown
			// directly, without going back through the conversation.
			talk.Get<IUINavigator>().Show<SettingsPopupViewModel>(true);
			talk.Pass(1);
			talk.Get<IUINavigator>().Show<BattleScreenViewModel>();
		}},
	{"HeGoesToAnotherScene",
		[](TalkTest& talk) {
			VisitScene(talk.Game.Engine, "City");
			// The check at the end needs a player, and in the new scene it is this hero.
			talk.SpawnHero("Korvex", {0, 0, -6});
		}},
};

} // namespace

TEST_P(TalkEndsTest, AndThePlayerGoesOnWhateverHappens)
{
	ComeNear();
	ASSERT_TRUE(IsTalking());
	// These two make sure that the hero and the joystick were really taken away, or finding them
	// again at the end would prove nothing.
	EXPECT_FALSE(Hero().IsActive());
	EXPECT_FALSE(Scenes::Current().FindObject("Joystick"));
	GetParam().Happen(*this);
	Pass(0.5f);
	// Does nothing if the moment has already closed the conversation.
	TalkToTheEnd();
	Pass(1);
	ExpectThatHeCanPlay();
	EXPECT_THAT(Complaints(), testing::IsEmpty());
}

// GoogleTest needs names that are unique and free of spaces and punctuation, so a new moment must
// be named accordingly.
INSTANTIATE_TEST_SUITE_P(, TalkEndsTest, testing::ValuesIn(Moments),
	[](const testing::TestParamInfo<Moment>& moment) { return std::string(moment.param.Name); });

TEST_F(TalkTest, ATalkThatNobodyWroteLeadsBackToPlay)
{
	const Owned<UnitInteractionConfiguration> wrong = ReadTalk("Nothing");
	Controller().SetConfiguration(*wrong);
	ComeNear();
	ExpectThatHeCanPlay();
	// Exactly one complaint is expected. The actions after the failed one still run, which is how
	// input and interface come back.
	EXPECT_THAT(Complaints(), testing::ElementsAre(testing::HasSubstr("Can't find Conversation with id Nothing")));
}

TEST_F(TalkTest, ItBeginsBehindAWindowThatOpensInThatMoment)
{
	Get<IUINavigator>().Show<SettingsPopupViewModel>(true);
	// The talk begins behind the popup, which stays on top until the player goes back.
	ComeNear();
	EXPECT_EQ(OnTop(), "SettingsPopupViewMediator");
	// The hero is replaced while the talk is still waiting, and it must appear for the new one all
	// the same.
	SpawnHero("Varu", {0, 0, -1});
	Get<IUINavigator>().Back();
	Pass(1);
	ASSERT_TRUE(IsTalking());
	TalkToTheEnd();
	Pass(1);
	ExpectThatHeCanPlay();
}

TEST_F(TalkTest, WhoOpensAWindowAtItsEndStaysThere)
{
	ComeNear();
	TalkToTheEnd();
	// Opened as soon as the conversation has closed. The second that follows gives the remaining
	// start actions time to run, and they must not push this window away.
	Get<IUINavigator>().Show<SettingsPopupViewModel>(true);
	Pass(1);
	EXPECT_EQ(OnTop(), "SettingsPopupViewMediator");
	Get<IUINavigator>().Back();
	Pass(1);
	ExpectThatHeCanPlay();
}
