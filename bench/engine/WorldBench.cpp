/*
 * Measures a whole frame of a busy game: characters, cars and pedestrians move and ask physics and
 * navigation their questions, and then the engine runs its frame. BusyStreet sets the scene up
 * once in its constructor and repeats the same kinds of requests in RunFrame. It holds plain
 * pointers to what lives in the scene and looks up Physics while it is constructed, so the Context
 * has to exist before it and outlive it.
 */
#include "base/Context.h"
#include "base/random/Random.h"
#include "bench/Bench.h"
#include "bench/engine/BenchWorld.h"
#include "engine/cameras/CameraBlender.h"
#include "engine/cameras/FreeLookCamera.h"
#include "engine/frame/FrameLoop.h"
#include "engine/navigation/Navigation.h"
#include "engine/navigation/NavigationAgent.h"
#include "engine/physics/CapsuleCollider.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/physics/SphereCollider.h"
#include "engine/scene/Scenes.h"

using namespace rooftop;

namespace {

// What the game asks of the world in a busy frame, units and cars included but without their rules.
class BusyStreet
{
public:
	BusyStreet()
	{
		for (const Thing& thing : MakeCity(2'000))
			rooftop::Add(thing);
		// Baked after the houses and before anybody else, so that cars and walkers leave no holes
		// in the mesh.
		AddNavigation();
		_hero = &AddWalker();
		Scenes::Current().Create("Eye").Add<CameraBlender>();
		Scenes::Current().Create("Game").Add<FreeLookCamera>().Follow = _hero->Object();
		for (int i = 0; i < 12; ++i)
			_enemies.push_back({&AddWalker(), {}});
		for (int i = 0; i < 20; ++i)
		{
			_cars.push_back(&Add<BoxCollider>().Object());
			_cars.back()->Add<Rigidbody>().IsKinematic = true;
		}
		for (int i = 0; i < 30; ++i)
		{
			_pedestrians.push_back(&Add<NavigationAgent>());
			_pedestrians.back()->Object().Add<CapsuleCollider>();
			AddPuncher(_pedestrians.back()->Object(), _rules);
		}
		for (int i = 0; i < 100; ++i)
		{
			auto& zone = Add<SphereCollider>();
			zone.Radius = 3;
			zone.IsTrigger = true;
		}
	}

	void RunFrame()
	{
		// Everyone who follows this step turns by 3 degrees a frame, which closes a circle after
		// 120 frames. At 0.1 m a frame it is 12 m round, so they stay near their places and the
		// load stays even.
		_way = Quaternion::FromEuler({0, 3.0f * static_cast<float>(_frame++), 0}) * Vector3(0, 0, 0.1f);
		MoveHero();
		for (std::size_t i = 0; i < _enemies.size(); ++i)
			MoveEnemy(_enemies[i], (_frame + i * 5) % 60 == 0);
		for (SceneObject* car : _cars)
		{
			Keep(_physics.Cast(Volume::Sphere(car->Position() + Vector3::Up, 0.5), _way, 15));
			car->SetPosition(car->Position() + _way);
		}
		for (NavigationAgent* pedestrian : _pedestrians)
			if (!pedestrian->IsPathPending() && pedestrian->RemainingDistance() < 1)
				pedestrian->SetDestination(AnyPlace());
		// Comes last, so that the engine's frame deals with the positions and destinations set
		// above.
		FrameLoop::Current().RunFrame(1.0f / 60);
	}

private:
	struct Enemy
	{
		CharacterController* Body;
		NavigationPath Path;
	};

	Vector3 AnyPlace() { return {_dice.NextFloat(-50, 50), 0, _dice.NextFloat(-50, 50)}; }

	template<class T>
	T& Add()
	{
		SceneObject& object = Scenes::Current().Create("thing");
		object.SetPosition(AnyPlace());
		return object.Add<T>();
	}

	CharacterController& AddWalker()
	{
		auto& walker = Add<CharacterController>();
		AddPuncher(walker.Object(), _rules);
		return walker;
	}

	void MoveHero()
	{
		// The half metre down keeps the hero on the ground, since Move gets the whole distance.
		_hero->Move(_way - Vector3(0, 0.5f, 0));
		const Vector3 chest = _hero->Object().Position() + Vector3::Up;
		for (const Vector3& side : {Vector3::Forward, Vector3::Right, -Vector3::Right})
			Keep(_physics.CastRay({chest, side}, 1));
		Keep(_physics.Cast(Volume::Capsule(chest, chest + Vector3::Up * 3, 2), _way, 60));
		Keep(_physics.IsFree(Volume::Sphere(_hero->Object().Position(), 0.5)));
	}

	// Enemies look for their way about once a second.
	void MoveEnemy(Enemy& enemy, bool isLost)
	{
		SceneObject& object = enemy.Body->Object();
		const Vector3& goal = _hero->Object().Position();
		// The path is searched for its cost and kept, but not followed: the enemy moves by the
		// common step below.
		if (isLost)
			Navigation::Current().FindPath(object.Position(), goal, AreaMask::Everything, enemy.Path);
		const Vector3 chest = object.Position() + Vector3::Up;
		// From 1 m above the feet, this reaches half a metre below them.
		Keep(_physics.CastRay({chest, {0, -1, 0}}, 1.5f));
		Keep(_physics.CastRay({chest, _way}, 0.6f));
		Keep(_physics.CastLine(chest, goal + Vector3::Up));
		object.SetPosition(object.Position() + _way);
	}

	Physics& _physics = Physics::Current();
	Random _dice{1};
	// Initialised before the constructor's body runs, which hands it to each walker and
	// pedestrian.
	std::shared_ptr<const AnimatorController> _rules = MakePuncherRules();
	CharacterController* _hero;
	std::vector<Enemy> _enemies;
	std::vector<SceneObject*> _cars;
	std::vector<NavigationAgent*> _pedestrians;
	int _frame = 0;
	Vector3 _way;
};

} // namespace

BENCH(WorldFrame)
{
	Context fresh;
	BusyStreet street;
	Measure("a frame of a hero, 12 enemies, 20 cars and 30 pedestrians", [&] { street.RunFrame(); });
}
