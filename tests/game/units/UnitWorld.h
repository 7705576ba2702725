#pragma once

#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"
#include "tests/app/GameRuns.h"

namespace rooftop {

class IUnit;
class SceneObject;

const SceneObject& ObjectOf(const IUnit& unit);

// The whole game after its login, and real units in its street. Time passes with `Pass`:
//
//     struct DashTest : UnitWorld
//     {
//         IUnit& Hero = SpawnHero("Korvex");
//         IUnit& Thug = SpawnEnemy("Thug", {0, 0, 3});
//     };
//
// Places are told from the middle of an empty road that runs along z. Everybody looks along z
// and may act.
class UnitWorld : public GameRuns
{
protected:
	enum class PlayedOn { Phone, Pc }; // there keys steer the hero

	explicit UnitWorld(PlayedOn device = PlayedOn::Phone);

	void Pass(float seconds);

	// Somebody runs that way, x to the right and y along the road, and stops. Nobody else steers him from then on.
	void Run(IUnit& unit, Vector2 way, float seconds);

	IUnit& SpawnHero(std::string_view preset, const Vector3& place = {});
	IUnit& SpawnEnemy(std::string_view preset, const Vector3& place);
	IUnit& SpawnNeutral(std::string_view preset, const Vector3& place);

	template<class Service>
	Service& Get() { return Game.Engine.Services().Resolve<Service>(); }

	// Errors, exceptions and warnings since this was last asked.
	std::vector<std::string> Complaints();

	GameRun Game{Folder};
};

} // namespace rooftop
