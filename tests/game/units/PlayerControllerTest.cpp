/*
 * Runs a PlayerController on a bare hero and watches which way it tells the unit to go. Host
 * stands in for the player's input and the settings, and NotedMovement takes the place of real
 * movement and keeps the last order. WayWith sets the stick, runs one frame and returns that
 * order. The hero starts inactive as a unit, so a test has to call SetActive before the stick
 * counts.
 */
#include "game/units/player/PlayerController.h"

#include "engine/Engine.h"
#include "engine/scene/Scenes.h"
#include "game/camera/MockCameraManager.h"
#include "game/movement/IInputManager.h"
#include "game/movement/InputStates.h"
#include "game/units/ISkillEnergyCheatOptions.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitFactory.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSettings.h"
#include "game/units/parts/Unit.h"
#include "game/units/state/UnitState.h"
#include "metagame/rules/heroes/ISkillEnergySettings.h"
#include "tests/game/StandingStill.h"

using namespace rooftop;

namespace {

// Notes where the unit was told to go.
class NotedMovement : public UnitComponent, public StandingStill
{
public:
	// No stick position in these tests leads to this value, so it shows that no order has come
	// yet.
	Vector2 Way{-1, -1};

	void Move(Vector2 way, bool) override { Way = way; }
	void MoveAndLook(Vector2 way, Vector2, bool) override { Way = way; }

	DESCRIBED(NotedMovement)
};

// One object answers for four services, and MakeHero binds it once under each interface.
struct Host : IInputManager, ISkillEnergySettings, ISkillEnergyCheatOptions, IUnitAnimatorFactory
{
	InputStates& States() override { return Buttons; }
	const Property<Vector2>& Input() const override { return Stick; }
	bool IsKeyboard() const override { return false; }
	void Press(std::string_view) override {}
	void Release(std::string_view) override {}
	void ReleaseButtons() override {}
	void SetActive(bool) override {}
	int RequiredAmountForUse() const override { return 33; }
	bool UnlimitedSkillEnergy() const override { return false; }
	// The hero gets no skin here, so asking for an animator is an error and should end the test
	// loudly.
	IUnitAnimator& CreateUnitAnimator(const Skin&, SceneObject&, CharacterSkinId) override { throw Exception("no skin"); }

	InputStates Buttons{0.25f};
	Property<Vector2> Stick;
};

struct PlayerControllerTest : testing::Test
{
	Host Player;
	UnitSettings Settings;
	rooftop::Engine Engine;
	// MakeHero uses Player, Settings and Engine, so they have to be declared above it. Movement in
	// turn needs the finished Hero. Destruction runs the other way, so Engine goes before the
	// Player and Settings that were bound to its services.
	Unit& Hero = MakeHero();
	const NotedMovement& Movement = *Hero.Object().Find<NotedMovement>();

	Vector2 WayWith(Vector2 stick)
	{
		Player.Stick.Set(stick);
		Engine.Frames(1);
		return Movement.Way;
	}

	bool IsSteered() const { return Hero.State().Attributes().Has(UnitAttribute::ControlledByJoystick); }

private:
	Unit& MakeHero()
	{
		Container& services = Engine.Services();
		services.BindInstance<IInputManager>(Player);
		services.BindInstance<ISkillEnergySettings>(Player);
		services.BindInstance<ISkillEnergyCheatOptions>(Player);
		services.BindInstance<IUnitAnimatorFactory>(Player);
		services.BindInstance<const UnitSettings>(Settings);
		services.Bind<MockCameraManager>().As<ICameraManager>().Single();
		services.Bind<UnitState>().As<IUnitState>().PerInjection();

		SceneObject& original = Scenes::Current().Create("Hero");
		// The original is switched off before it gets its components. Only the copy, which
		// Instantiate gives the services, is switched on.
		original.SetActive(false);
		original.Add<Unit>();
		original.Add<NotedMovement>();
		original.Add<PlayerController>();
		SceneObject& hero = Scenes::Current().Instantiate(original, {.Services = &services});
		hero.SetActive(true);
		return *hero.Find<Unit>();
	}
};

} // namespace

DESCRIBE_DERIVED(NotedMovement, UnitComponent)

TEST_F(PlayerControllerTest, TheStickCountsFromWhenTheHeroActs)
{
	EXPECT_EQ(WayWith({0, 1}), Vector2(-1, -1)) << "nobody is told anything";
	EXPECT_FALSE(IsSteered());

	Hero.SetActive(true);
	// The stick already stood at {0, 1} before the hero became active, so the controller has to
	// take its current value and can't wait for a change.
	EXPECT_EQ(WayWith({0, 1}), Vector2(0, 1)) << "though it hasn't moved since";
	EXPECT_TRUE(IsSteered());
	EXPECT_EQ(WayWith({0.5f, 0}), Vector2(1, 0)) << "only the direction";
	// The state keeps the stick's real length of 0.5, while the movement gets it stretched to 1.
	EXPECT_EQ(Hero.State().PureStickDirection(), Vector2(0.5f, 0));
	EXPECT_EQ(WayWith({0, 0}), Vector2::Zero);
	EXPECT_FALSE(IsSteered());
}

TEST_F(PlayerControllerTest, AStickThatMovesWhileItIsOffCountsAsReleased)
{
	Hero.SetActive(true);
	WayWith({0, 1});
	Hero.State().SetDisableMovementInput(true);
	// Way still holds the order from before, so switching the input off sends no stop.
	EXPECT_EQ(WayWith({0, 1}), Vector2(0, 1));
	Hero.State().SetDisableMovementInput(false);
	EXPECT_EQ(WayWith({0, 1}), Vector2(0, 1)) << "held all the time";

	Hero.State().SetDisableMovementInput(true);
	WayWith({1, 0});
	Hero.State().SetDisableMovementInput(false);
	// The stick went from {0, 1} to {1, 0} while input was off, so {1, 0} is ignored after input
	// returns. The next change, to {0, -1}, counts again.
	EXPECT_EQ(WayWith({1, 0}), Vector2::Zero);
	EXPECT_EQ(WayWith({0, -1}), Vector2(0, -1));
}
