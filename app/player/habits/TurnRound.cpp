/*
 * Turns the camera while a living enemy is less than 25 metres from the hero.
 */
#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"

#include <algorithm>

namespace rooftop {

namespace {

// Somebody is near, but nobody in sight: he turns round before he goes anywhere else.
class TurnRound final : public Habit
{
public:
	TurnRound(PhoneHands& hands, const IPlayerProvider& players, const IActiveEnemyProvider& enemies)
		: _hands(hands), _players(players), _enemies(enemies) {}

	bool IsTime() override
	{
		constexpr float Near = 25; // metres
		const IUnit* hero = _players.Player();
		// Sight plays no part here: an enemy in full view at 20 metres also makes this true, so a
		// habit that deals with visible enemies has to be asked earlier if it is to come first.
		// Without a hero nobody is near.
		return hero && std::ranges::any_of(_enemies.AliveEnemies(), [&](const Ref<IUnit>& enemy) {
			return Distance(enemy->Body().Position(), hero->Body().Position()) < Near;
		});
	}

	Flow<> Act() override
	{
		_hands.Rest();
		return _hands.TurnCamera();
	}

private:
	PhoneHands& _hands;
	const IPlayerProvider& _players;
	const IActiveEnemyProvider& _enemies;
};

} // namespace

HABIT(TurnRound)

} // namespace rooftop
