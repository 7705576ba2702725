/*
 * Puts one hero after another on the same spot of the street, steers him onto a roof by keys and
 * then down again. Each case is a plan of keys and seconds, which the loop plays in small steps
 * while it watches his height. Pass moves the world on, so keys work only for the time that passes
 * after Hold. Each hero is destroyed at the end of his turn, before the next one is spawned.
 */
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/camera/UnitTransformFollower.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::IsEmpty;

// Each hero gets from the pavement onto the bakery and back by his keys alone, in his own way.

namespace {

// Keys held together, and for how long. No keys means that he is left to himself.
struct Stage
{
	std::vector<Key> Keys;
	float Seconds;
};

struct RoofTest : UnitWorld
{
	RoofTest() : UnitWorld(PlayedOn::Pc) {}

	static void Hold(const std::vector<Key>& keys)
	{
		// Lets go of all six first, so that nothing from the stage before stays pressed.
		for (Key key : {Key::W, Key::A, Key::S, Key::D, Key::Space, Key::Shift})
			Input::Current().Release(key);
		for (Key key : keys)
			Input::Current().Press(key);
	}
};

} // namespace

TEST_F(RoofTest, EveryHeroGetsUpAndDownAgain)
{
	constexpr float Roof = 6;
	struct Case { const char* Hero; std::vector<Stage> Up; };
	const std::vector<Case> cases = {
		{"Korvex", {{{Key::W}, 3}}},
		{"Zuveruzo", {{{Key::W}, 3}}},
		{"Varu", {{{Key::Space}, 1}, {{Key::W}, 1.5f}}},
		{"Ruved", {{{Key::Space}, 1}, {{Key::W}, 1.5f}}},
		{"VuvaVor", {{{Key::Space}, 1.5f}, {{Key::W}, 0.8f}, {{Key::Shift}, 3}}},
		{"Vurever", {{{Key::Shift}, 0.9f}, {{Key::W}, 2}}},
		{"Zovozizad", {{{Key::Shift}, 0.7f}, {{Key::W}, 2}}},
	};
	for (const Case& is : cases)
	{
		SCOPED_TRACE(is.Hero);
		IUnit& hero = SpawnHero(is.Hero);
		Get<ICameraManager>().SetTarget(Get<UnitTransformFollower>().FollowTransform());
		Get<ICameraManager>().SetCamera(CameraType::Game);
		// The camera is turned as well as the body, because W leads away from the camera. The
		// second after it lets him come to rest.
		hero.Body().Transform().SetPosition({-6, 0.2f, -31});
		hero.Body().SetForward({-1, 0, 0});
		Get<ICameraManager>().PlayerCamera()->SetAxisRotations({-90, 0.5f});
		Pass(1);

		float highest = 0;
		bool wasOnRoof = false;
		auto watch = [&](const std::vector<Stage>& stages) {
			for (const Stage& stage : stages)
			{
				Hold(stage.Keys);
				// Once he is on the roof no more time passes, in this stage or in the later ones,
				// so he can't run off the other side.
				for (float time = 0; time < stage.Seconds && !wasOnRoof; time += 1.0f / 60)
				{
					Pass(1.0f / 60);
					highest = std::max(highest, hero.Body().Position().y);
					// Height alone isn't enough: a jump that carries him to 7 m counts only if he
					// also stands, above 5.9 m.
					wasOnRoof = hero.State().IsOnGround() && hero.Body().Position().y > Roof - 0.1f;
				}
			}
			Hold({});
		};
		watch(is.Up);
		// Up to three seconds without keys, for one who is still in the air when his plan ends.
		watch({{{}, 3}});
		EXPECT_TRUE(wasOnRoof) << "he got " << highest << " m high, and is at " << hero.Body().Position().ToString() << " as "
			<< hero.Movement().CurrentMoveTactic();

		Hold({Key::S});
		Pass(4);
		Hold({});
		Pass(2);
		EXPECT_LT(hero.Body().Position().y, 1) << hero.Body().Position().ToString();
		EXPECT_TRUE(hero.State().IsOnGround());
		EXPECT_THAT(Complaints(), IsEmpty());
		// The short time after it lets him leave the world before the next hero comes.
		hero.Body().Destroy();
		Pass(0.1f);
	}
}
