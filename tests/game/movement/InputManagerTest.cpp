/*
 * Tests how the joystick on the screen, the keyboard and direct calls reach the hero through the
 * input manager. A listener writes down each button state it is told as "action state", and Take
 * hands over the list and empties it, so that each check covers only what came since the last. The
 * fixture plays on a phone, and the derived one on a PC. How many frames pass between calls
 * matters, because a released button goes back to None a frame later.
 */
#include "engine/input/Input.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IPlayerInputActivator.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/InputStates.h"
#include "game/signals/PlayerSignals.h"
#include "game/units/IUnit.h"
#include "tests/game/units/UnitWorld.h"
#include "ui/battle/input/InputPopupViewModel.h"
#include "ui/navigation/IWindowModelsFactory.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct InputManagerTest : UnitWorld
{
	explicit InputManagerTest(PlayedOn device = PlayedOn::Phone) : UnitWorld(device)
	{
		Listener = Manager.States().OnSetState.Subscribe([this](std::string_view action, ButtonState state, float) {
			Told.push_back(std::string(action) + " " + std::string(NameOf(state)));
		});
		Pass(0.1f);
	}

	void Frame() { Pass(1.0f / 60); }
	std::vector<std::string> Take() { return std::exchange(Told, {}); }

	IUnit& Hero = SpawnHero("Korvex");
	IInputManager& Manager = Get<IInputManager>();
	// Stands before Listener so that it is destroyed after it, as the handler writes into this
	// list.
	std::vector<std::string> Told;
	Subscription Listener;
};

struct KeyboardInputTest : InputManagerTest
{
	KeyboardInputTest() : InputManagerTest(PlayedOn::Pc) {}

	rooftop::Input& Keys = rooftop::Input::Current();
};

} // namespace

TEST_F(InputManagerTest, TheJoystickOnTheScreenMovesTheHero)
{
	EXPECT_FALSE(Manager.IsKeyboard());
	InputPopupViewModel& popup = *Get<IWindowModelsFactory>().Build<InputPopupViewModel>(true);
	const Vector3 start = Hero.Body().Position();
	popup.Direction = Vector2(0, 1);
	Pass(1);
	EXPECT_GT((Hero.Body().Position() - start).Length(), 5);

	Get<IPlayerInputActivator>().SetActivePlayerInput(false);
	// With the player's input off, neither the new direction nor the button gets through, and the
	// last direction stays. Only switching off the manager sets it to zero.
	popup.Direction = Vector2(1, 0);
	Manager.Press("Jump");
	Frame();
	EXPECT_EQ(Manager.Input().Value(), Vector2(0, 1)) << "nobody listens";
	EXPECT_THAT(Take(), IsEmpty());

	Manager.SetActive(false);
	EXPECT_EQ(Manager.Input().Value(), Vector2::Zero);
}

TEST_F(InputManagerTest, WhatIsLetGoIsToldInItsFrameAndRestsInTheNext)
{
	Manager.Press("Jump");
	Frame();
	Manager.Release("Jump");
	EXPECT_THAT(Take(), ElementsAre("Jump Press", "Jump Tap", "Jump Release"));
	Frame();
	EXPECT_THAT(Take(), ElementsAre("Jump None"));

	int releases = 0;
	const Subscription heard = Game.Engine.Services().Signals().Subscribe<ReleaseInputSignal>([&] { ++releases; });
	Manager.Press("Dash");
	// No frame has passed since the press, yet the whole sequence is told at once, along with a
	// single signal.
	Manager.ReleaseButtons();
	EXPECT_THAT(Take(), ElementsAre("Dash Press", "Dash Tap", "Dash Release"));
	EXPECT_EQ(releases, 1);
}

TEST_F(KeyboardInputTest, KeysMoveTheHeroAndPressHisButtons)
{
	EXPECT_TRUE(Manager.IsKeyboard());
	const Vector3 start = Hero.Body().Position();
	Keys.Press(Key::W);
	Pass(1);
	EXPECT_GT((Hero.Body().Position() - start).Length(), 5);
	Keys.Release(Key::W);
	Pass(0.5f);
	// Drops whatever was told during the run, so that the check below sees only the jump.
	Take();

	Keys.Press(Key::Space);
	Pass(0.1f);
	Keys.Release(Key::Space);
	Pass(0.3f);
	EXPECT_GT(Hero.Body().Position().y, start.y + 1);
	EXPECT_THAT(Take(), ElementsAre("Jump Press", "Jump Tap", "Jump Release", "Jump None"));
}

TEST_F(KeyboardInputTest, AKeyThatGoesDownAndUpInOneFrameIsLetGoInTheNext)
{
	// Both happen before the manager sees a frame. The press must not be lost, so the first frame
	// tells it alone and the release follows a frame later.
	Keys.Press(Key::Shift);
	Keys.Release(Key::Shift);
	Frame();
	EXPECT_THAT(Take(), ElementsAre("Dash Press"));
	Frame();
	Frame();
	EXPECT_THAT(Take(), ElementsAre("Dash Tap", "Dash Release", "Dash None"));
}
