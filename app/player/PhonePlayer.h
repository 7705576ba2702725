#pragma once

#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"
#include "base/random/Random.h"
#include "engine/flow/Flow.h"

#include <string_view>

namespace rooftop {

class IActiveEnemyProvider;
class IPlayerProvider;
class IUnit;

// Plays the game as somebody with a phone would: he sees what the camera and the canvas show, moves the hero with his left
// thumb, and does the rest with the right one. He knows one trick: run to whoever is nearest, and strike.
class PhonePlayer
{
public:
	PhonePlayer(const IPlayerProvider& players, const IActiveEnemyProvider& enemies, int seed)
		: _players(players), _enemies(enemies), _random(seed) {}

	// Until somebody takes the phone away from him.
	Flow<> Play();

private:
	Flow<> GoFor(Vector3 way);
	Flow<> LookAround();
	Flow<> PressSomething();
	Flow<> Press(Vector2 place);

	const IUnit* FindNearest(const IUnit& hero) const;
	void Run(const Vector3& way);
	void Rest();

	const IPlayerProvider& _players;
	const IActiveEnemyProvider& _enemies;
	Random _random;
	bool _isRunning = false;
	float _lastDistance = 0;
	int _stuck = 0; // steps that didn't bring him nearer
};

} // namespace rooftop
