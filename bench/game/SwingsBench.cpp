/*
 * Measures a frame of swinging through the town beside one of running, and then how the search for
 * a web's next hold fares as the scene grows. MeanFrame repeats one stretch of street and leaves
 * the steering to a callback, which gets the frames 0 to 179 and then -1 as the sign to let go.
 * The houses added later stay in the scene, so the runs and the first search have to come before
 * them.
 */
#include "app/composition/GameStart.h"
#include "base/Log.h"
#include "base/ids/UnitId.h"
#include "base/maths/Quaternion.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "engine/physics/BoxCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/UnitTransformFollower.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/ISkillTaskManager.h"
#include "game/skills/IWebPositionProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitsDatabase.h"
#include "game/units/player/PlayerController.h"

#include <algorithm>
#include <numeric>
#include <vector>

using namespace rooftop;

// Frames of three seconds along the same street. Of each the best of many counts, since a busy machine only makes it slower.
static double MeanFrame(Engine& engine, IUnit& hero, const std::function<void(int frame)>& steer)
{
	// One best for each frame of the stretch, not for each round: frame 40 is compared with frame
	// 40 of the other rounds, where the hero should be at about the same place. The mean over
	// these keeps the dear parts of the way in the result.
	std::vector<double> best(180, 1);
	for (int round = 0; round < 15; ++round)
	{
		// Back to the start, with 60 frames to settle, since frames can be compared only if the
		// rounds begin alike.
		hero.Body().Transform().SetPosition({0, 0.1f, -90});
		engine.Frames(60);
		for (int frame = 0; frame < std::ssize(best); ++frame)
		{
			steer(frame);
			best[frame] = std::min(best[frame], SecondsOf([&] { engine.Frames(1); }));
		}
		// Without this the run or the swing would go on into the next round; the 180 frames after
		// it let him come to rest.
		steer(-1);
		engine.Frames(180);
	}
	return std::accumulate(best.begin(), best.end(), 0.0) / static_cast<double>(best.size());
}

BENCH(Swings)
{
	Engine engine;
	Log::Current().KeepLines();
	StartGame(engine);
	RunToLogin(engine);
	VisitScene(engine, "City");
	Container& services = engine.Services();
	IUnit& hero = services.Resolve<IUnitFactory>().SpawnPlayer(
		services.Resolve<IUnitsDatabase>().Get(UnitId("Korvex")), {0, 0.1f, -90}, Quaternion::Identity, 1, 0);
	hero.SetActive(true);
	services.Resolve<ICameraManager>().SetTarget(services.Resolve<UnitTransformFollower>().FollowTransform());
	services.Resolve<ICameraManager>().SetCamera(CameraType::Game);
	engine.Frames(120);

	ISkillTaskManager& skills = hero.CombatManager().SkillTaskManager();
	auto& stick = *hero.Body().Transform().Find<PlayerController>();
	// Off while the benchmark moves him itself, so that the two don't both steer; on again before
	// the swing.
	stick.SetEnabled(false);
	const double running = MeanFrame(engine, hero, [&](int frame) {
		frame < 0 ? hero.Movement().StopMove() : hero.Movement().Move({0, 1}, true);
	});
	stick.SetEnabled(true);
	// Acts only at 0, with a press, and at -1, with the release. The button thus stays held for
	// the whole stretch.
	const double swinging = MeanFrame(engine, hero, [&](int frame) {
		if (frame <= 0)
			skills.HandleEvent("WebSwing", frame == 0 ? ButtonState::Press : ButtonState::Release, 0);
	});
	Tell("a frame of a swing (peer: of running)", swinging, running);

	auto& places = services.Resolve<IWebPositionProvider>();
	auto findPoint = [&] {
		double best = 1;
		// One search is too short for the clock, so 100 are timed together and the sum is divided
		// by 100.
		for (int round = 0; round < 50; ++round)
			best = std::min(best, SecondsOf([&] { Keep(places.GetPointForSwinging(hero.Body(), WebSwingHand::Left, {})); }, 100) / 100);
		return best;
	};
	// Taken before the houses are added, as both later figures are told beside it.
	const double inTown = findPoint();
	const Layer houses = Layers::Current().Find("Environment");
	for (int i = 0; i < 1000; ++i) // the town has about a hundred things
	{
		SceneObject& house = Scenes::Current().Create("House");
		house.SetLayer(houses);
		// Rows of 32, 40 apart: i = 33 stands at x = 340 and z = 40. With a width of 24 there are
		// gaps of 16 between them, and x starts at 300, far from the hero's street.
		house.SetPosition({300 + 40 * static_cast<float>(i % 32), 10, 40 * static_cast<float>(i / 32)});
		house.Add<BoxCollider>().Size = Vector3(24, 20, 24);
	}
	engine.Frames(10);
	Tell("a place for the next web, when the town has just grown tenfold", findPoint(), inTown);
	for (int i = 0; i < 20000; ++i) // things come and go, which brings all others in order
	{
		SceneObject& thing = Scenes::Current().Create("Thing");
		thing.Add<BoxCollider>();
		thing.Destroy();
		// A frame after each hundred lets the engine deal with what was destroyed, 200 times in
		// all, instead of leaving all 20000 to one frame.
		if (i % 100 == 0)
			engine.Frames(1);
	}
	Tell("the same after a while", findPoint(), inTown);
}
