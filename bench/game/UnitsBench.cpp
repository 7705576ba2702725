/*
 * Measures units in a started game: their attributes, the birth of a wave of enemies, and frames
 * with 50 of them at rest and on the run. The parts share one street, so their order matters: it
 * is cleared after the attributes and after each wave, while the 50 resting units stay on to be
 * the running ones.
 */
#include "app/composition/GameStart.h"
#include "base/Log.h"
#include "base/ids/UnitId.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "engine/physics/CharacterController.h"
#include "engine/scene/Scenes.h"
#include "game/enemies/BotsBrainId.h"
#include "game/enemies/EnemyGroupId.h"
#include "game/enemies/IEnemyController.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitsDatabase.h"
#include "game/units/UnitAttribute.h"

#include <algorithm>
#include <chrono>

using namespace rooftop;

namespace {

// The started game, and a row of thugs in its street.
class ThugStreet
{
public:
	ThugStreet()
	{
		Log::Current().KeepLines();
		StartGame(_engine);
		RunToLogin(_engine);
		VisitScene(_engine, "Street");
		_thug = _engine.Services().Resolve<IUnitsDatabase>().Get(UnitId("Thug"));
		_units = &_engine.Services().Resolve<IUnitFactory>();
	}

	// Keeps the unit in Thugs as well, which is how Clear and the running part find it.
	IUnit& Add()
	{
		IUnit& unit = _units->SpawnEnemy(_thug, NextPlace(), Quaternion::Identity, {}, {}, true);
		unit.SetActive(true);
		Thugs.push_back(unit);
		return unit;
	}

	// Fills 5 columns and 10 rows, 1.5 m apart, then begins again. Number 7 gives column 2 and row
	// 1, thus x 0 and z -33.5. More than 50 units at once would share places.
	Vector3 NextPlace()
	{
		const auto number = static_cast<float>(_count++ % 50);
		return {-3 + 1.5f * std::fmod(number, 5.0f), 0.02f, -35 + 1.5f * std::floor(number / 5)};
	}

	// Takes the list away before it destroys the objects, so Thugs is empty afterwards and can be
	// filled anew.
	void Clear()
	{
		for (Ref<IUnit>& thug : std::exchange(Thugs, {}))
			dynamic_cast<Component&>(*thug).Object().Destroy();
		RunFrames(2);
	}

	void RunFrames(int count) { _engine.Frames(count); }

	std::vector<Ref<IUnit>> Thugs;

private:
	Engine _engine;
	std::shared_ptr<const UnitPreset> _thug;
	IUnitFactory* _units = nullptr;
	int _count = 0;
};

double SecondsOf(auto act)
{
	const auto start = std::chrono::steady_clock::now();
	act();
	return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
}

} // namespace

BENCH(Units)
{
	ThugStreet street;
	IUnitAttributesState& attributes = street.Add().State().Attributes();
	street.RunFrames(30);
	attributes.TryApply(std::array{UnitAttribute::Moving, UnitAttribute::InBattle, UnitAttribute::HasAgro});
	Measure("ask a unit for an attribute", [&] { Keep(attributes.Has(UnitAttribute::Stunned)); });
	// Each call removes what it applied, so the next one has a change to make again.
	Measure("change an attribute, with all who hear of it", [&] {
		attributes.TryApply(UnitAttribute::Stunned);
		attributes.TryRemove(UnitAttribute::Stunned);
	}, 2);
	street.Clear();

	// The best of several waves counts, since a busy machine only makes it slower.
	double birth = 1;
	// Both times start at one second, which is therefore the most that can be told.
	double slowestFrame = 1;
	for (int wave = 0; wave < 20; ++wave)
	{
		birth = std::min(birth, SecondsOf([&] {
			for (int i = 0; i < 12; ++i)
				street.Add();
		}));
		// The slowest of ten frames within a wave, but the lowest of these over all waves: 9, 7
		// and 8 ms tell 7 ms.
		double slowest = 0;
		for (int frame = 0; frame < 10; ++frame)
			slowest = std::max(slowest, SecondsOf([&] { street.RunFrames(1); }));
		slowestFrame = std::min(slowestFrame, slowest);
		street.Clear();
	}
	Tell("12 enemies are born", birth);
	Tell("  the slowest frame behind it", slowestFrame);

	Measure("a frame of the empty street", [&] { street.RunFrames(1); });
	for (int i = 0; i < 50; ++i)
		street.Add();
	street.RunFrames(60);
	Measure("a frame of 50 resting units", [&] { street.RunFrames(1); });

	// Back and forth, beside as many bodies that do nothing but move.
	std::vector<CharacterController*> bodies;
	// 50 places in a row cover the whole block once, and 20 m further along z the bodies stand
	// clear of the thugs.
	for (int i = 0; i < 50; ++i)
	{
		SceneObject& object = Scenes::Current().Create("Body");
		object.SetPosition(street.NextPlace() + Vector3(0, 0, 20));
		bodies.push_back(&object.Add<CharacterController>());
	}
	// Calls 0 to 29 go forward, 30 to 59 back. Both sides of the comparison advance this one
	// counter.
	int frame = 0;
	auto way = [&] { return frame++ / 30 % 2 == 0 ? 1.0f : -1.0f; };
	for (const Ref<IUnit>& thug : street.Thugs)
		dynamic_cast<Component&>(*thug->EnemyController()).SetEnabled(false); // or else he stands still
	auto run = [&] {
		// Asked once for the frame, not for each unit, so that all run the same way.
		const Vector2 direction{0, way()};
		for (const Ref<IUnit>& thug : street.Thugs)
			thug->Movement().Move(direction, true);
		street.RunFrames(1);
	};
	auto moveBodies = [&] {
		// At 60 frames a second, 0.06 m a frame is 3.6 m a second.
		const Vector3 step{0, -0.1f, way() * 0.06f};
		for (CharacterController* body : bodies)
			body->Move(step);
	};
	Compare("a frame of 50 running units, beside their bodies alone", run, moveBodies);
}
