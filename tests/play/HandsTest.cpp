/*
 * Plays the fight by touches and checks what comes of them: walking, turning the camera, looking
 * at a place, switching heroes, slowed time and skill buttons. The fixture spawns the selected
 * squad member, gives the cameras their target and opens the battle screen. A test then puts a
 * finger down with Touch, moves it by touching again with the same number, and ends the gesture
 * with Lift. Each of these lets game time pass, and fingers with different numbers can be down
 * together.
 */
#include "app/player/PhoneHands.h"
#include "base/ids/UnitId.h"
#include "engine/cameras/Camera.h"
#include "engine/canvas/Canvas.h"
#include "engine/flow/Flows.h"
#include "engine/frame/FrameLoop.h"
#include "engine/input/Input.h"
#include "engine/scene/Scenes.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/camera/UnitTransformFollower.h"
#include "game/combat/ICombatManager.h"
#include "game/flow/IPlayerFactory.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/InputStates.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitPreset.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/rewards/IContentService.h"
#include "tests/game/units/UnitWorld.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/heroes/SkillsScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/popups/LoadingPopupViewModel.h"

using namespace rooftop;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

// A player on a phone: all that he does he does with his fingers on the canvas.

namespace {

struct HandsTest : UnitWorld
{
	ICameraManager& Cameras = Get<ICameraManager>();

	HandsTest()
	{
		// The spawn comes first, because Hero() dereferences the provider's player and the next
		// lines already need him.
		Get<IPlayerFactory>().SpawnPlayer(Get<IHeroesSquadService>().SelectedMember());
		Hero().Body().Transform().SetPosition({0, 0.02f, -30});
		Hero().SetActive(true);
		Cameras.SetTarget(Get<UnitTransformFollower>().FollowTransform());
		Cameras.SetCamera(CameraType::Game);
		Get<IUINavigator>().Show<LoadingPopupViewModel>(true);
		Get<IUINavigator>().Show<BattleScreenViewModel>();
		Pass(1);
	}

	IUnit& Hero() { return *Get<IPlayerProvider>().Player(); }

	// The finger slides there from where it was.
	void Touch(int finger, Vector2 place, float seconds = 0.1f)
	{
		Input::Current().Touch(finger, place);
		Pass(seconds);
	}

	// Finds the object by name and touches its position, so an object of that name must be in the
	// scene.
	void Touch(int finger, std::string_view button, float seconds = 0.1f)
	{
		const Vector3& place = Scenes::Current().FindObject(button)->Position();
		Touch(finger, {place.x, place.y}, seconds);
	}

	void Lift(int finger)
	{
		Input::Current().Lift(finger);
		Pass(0.1f);
	}

	// Runs a flow to its end by stepping the game 0.02 s at a time for as long as the task is
	// pending.
	void Do(Flow<> what)
	{
		Flows hands;
		const Task<> task = hands.Start(std::move(what));
		while (task.IsPending())
			Pass(0.02f);
	}

	Vector3 Place() { return Hero().Body().Position(); }
	IActiveSkill& Skill(std::string_view key) { return *Hero().CombatManager().ActiveSkills().Get(key); }
	static std::string Seen() { return Scenes::Current().Find<Canvas>()->Print(); }
};

} // namespace

TEST_F(HandsTest, TheLeftThumbMovesTheHeroAndTheRightOneTurnsTheCamera)
{
	const Vector3 start = Place();
	// Two touches make one slide: the thumb lands at 300, 300, moves up by 200 and stays there for
	// a second.
	Touch(1, {300, 300});
	Touch(1, {300, 500}, 1);
	EXPECT_GT(Place().z, start.z + 4) << "away from the camera";

	const Vector2 ahead = Cameras.PlayerCamera()->Forward();
	Touch(2, {1500, 800});
	// Twenty steps of 20 each carry the finger from 1500 to 1900 in 0.4 s.
	for (int i = 1; i <= 20; ++i)
		Touch(2, {1500 + 20.0f * static_cast<float>(i), 800}, 0.02f);
	// Between unit vectors a product under 0.9 is a turn of more than 25 degrees.
	EXPECT_LT(Dot(Cameras.PlayerCamera()->Forward(), ahead), 0.9f);
	EXPECT_THAT(Complaints(), IsEmpty());
	// Neither finger has been lifted, so both would still steer if the battle screen went on
	// listening. The second that passes next lets the hero come to rest before his place is noted.
	Get<IUINavigator>().Show<SkillsScreenViewModel>();
	Pass(1);
	const Vector3 rest = Place();
	const Vector2 view = Cameras.PlayerCamera()->Forward();
	Pass(0.5f);
	EXPECT_NEAR((Place() - rest).Length(), 0, 0.01f) << "nobody steers him behind another window";
	EXPECT_GT(Dot(Cameras.PlayerCamera()->Forward(), view), 0.999f);
}

TEST_F(HandsTest, WhoPlaysByHimselfLooksWhereHeWants)
{
	PhoneHands hands(0);
	for (const Vector3& way : {Vector3(20, 0, 5), Vector3(-20, 8, -10), Vector3(3, 0, 20)})
	{
		const Vector3 place = Place() + way;
		for (int i = 0; i < 10; ++i)
			Do(hands.LookAt(place));
		// The middle of the view is 0.5, 0.5. The depth must be checked too, because a point
		// behind the camera can also be projected near the middle.
		const Vector3 seen = Cameras.MainCamera()->WorldToViewport(place);
		EXPECT_GT(seen.z, 0);
		EXPECT_NEAR(seen.x, 0.5f, 0.1f);
		EXPECT_NEAR(seen.y, 0.5f, 0.1f);
	}
}

TEST_F(HandsTest, ATapBesideTheHeroSwitchesToTheNextOne)
{
	EXPECT_THAT(Seen(), Not(HasSubstr("Spinner"))) << "he is alone";
	Game.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterContent>(CharacterId::Varu, 1));
	Pass(1);
	EXPECT_THAT(Seen(), HasSubstr("[Icon_Varu]"));
	// Asks for the current player at each call, since the switch puts another unit in his place.
	auto name = [this] { return Hero().Stats().Preset().Id; };

	// Finger 1 stays on the attack button during the whole switch. The new hero must find the
	// action released all the same.
	Touch(1, "SkillAttack");
	const Vector3& spinner = Scenes::Current().FindObject("Spinner")->Position();
	Touch(2, {spinner.x, spinner.y + 150});
	Lift(2);
	Pass(1);
	EXPECT_EQ(name(), UnitId("Varu"));
	EXPECT_THAT(Seen(), HasSubstr("\"Varu\""));
	EXPECT_EQ(Get<IInputManager>().States().GetActionState("Attack").State(), ButtonState::None)
		<< "he doesn't go on striking";
	Lift(1);

	// Here the finger lands on the spinner itself and slides down by 130, which slows time.
	// Lifting it there picks Korvex again and sets time back to 1.
	Touch(2, {spinner.x, spinner.y});
	Touch(2, {spinner.x, spinner.y - 130}, 0.5f);
	EXPECT_LT(FrameLoop::Current().Time().TimeScale(), 0.1f) << "so that he can choose";
	Lift(2);
	Pass(1);
	EXPECT_EQ(name(), UnitId("Korvex"));
	EXPECT_EQ(FrameLoop::Current().Time().TimeScale(), 1);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(HandsTest, TheSpinnerGivesTimeBackHoweverItIsLeft)
{
	Game.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterContent>(CharacterId::Varu, 1));
	Pass(1);
	const auto timeScale = [] { return FrameLoop::Current().Time().TimeScale(); };
	const auto hold = [&](int finger) {
		const Vector3& spinner = Scenes::Current().FindObject("Spinner")->Position();
		Touch(finger, {spinner.x, spinner.y});
		Touch(finger, {spinner.x, spinner.y - 130}, 0.5f);
		EXPECT_LT(timeScale(), 0.1f);
	};
	// The second finger comes while time is already slow. If its press stored the slow scale as
	// the one to return to, time would stay slow after both are lifted.
	hold(1);
	hold(2);
	Lift(1);
	Lift(2);
	Pass(1);
	EXPECT_EQ(timeScale(), 1) << "there were two fingers on it";

	hold(1);
	// The finger is still on the spinner when the other window stops time. Lifting it must leave
	// the scale at 0 and not bring it back to 1.
	Get<IUINavigator>().Show<SkillsScreenViewModel>();
	Pass(1);
	Lift(1);
	Pass(1);
	EXPECT_EQ(timeScale(), 0) << "another window is open";
	Get<IUINavigator>().Show<BattleScreenViewModel>();
	Pass(1);
	EXPECT_EQ(timeScale(), 1);

	hold(1);
	const UnitId hero = Hero().Stats().Preset().Id;
	// Time must run again while the finger is still down. The later lift must then not switch
	// heroes.
	Hero().State().Attributes().TryApply(UnitAttribute::CinematicPlaying);
	Pass(1);
	EXPECT_EQ(timeScale(), 1) << "a film has begun";
	Lift(1);
	Pass(1);
	EXPECT_EQ(Hero().Stats().Preset().Id, hero) << "which needs him";
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(HandsTest, TheRightThumbPressesTheButtonsOfHisSkills)
{
	EXPECT_THAT(Seen(), HasSubstr("[Icon_ButtonAttack]"));
	EXPECT_THAT(Seen(), Not(HasSubstr("HeroSense"))) << "there is nothing to be found yet";

	Touch(1, "SkillJump", 0.4f);
	EXPECT_GT(Place().y, 1);
	Lift(1);
	Pass(1.5f);
	EXPECT_TRUE(Hero().State().IsOnGround());

	EXPECT_THAT(Seen(), HasSubstr("\"2\"")) << "dashes";
	// One of two dashes is spent, so the label goes from 2 to 1 and the cover is half filled.
	// Three seconds later the dash is back and the cover is gone.
	Touch(1, "SkillDash");
	EXPECT_EQ(Skill("KorvexDash").Status(), SkillStatus::Running);
	EXPECT_THAT(Seen(), HasSubstr("\"1\""));
	EXPECT_THAT(Seen(), HasSubstr("[SkillButton_Cover] filled 0.5"));
	Lift(1);
	Pass(3);
	EXPECT_THAT(Seen(), HasSubstr("\"2\""));
	EXPECT_THAT(Seen(), Not(HasSubstr("SkillButton_Cover")));

	EXPECT_EQ(Game.CountAllocationsOfASecond(), 0);

	// Subtracting a z of -32 adds 32 to the hero's own z.
	SpawnEnemy("Thug", Place() - Vector3{0, 0, -32}); // two steps ahead
	Touch(1, "SkillAttack");
	Lift(1);
	EXPECT_EQ(Skill("KorvexCombo").Status(), SkillStatus::Running);
	EXPECT_THAT(Complaints(), IsEmpty());
}
