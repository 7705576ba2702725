/*
 * Picks the nearest living enemy in sight, less than 45 metres away, and either walks towards him
 * or taps the attack button. Nothing is kept between the calls: Act searches again and uses the
 * result unchecked, so it needs an IsTime that has just been true.
 */
#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "app/player/Walk.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/flow/Waits.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"

namespace rooftop {

namespace {

// He runs to whoever is nearest of those he sees, and strikes. Who is far away isn't his business yet.
class Fight final : public Habit
{
public:
	Fight(PhoneHands& hands, const IPlayerProvider& players, const IActiveEnemyProvider& enemies)
		: _hands(hands), _players(players), _enemies(enemies), _walk(hands) {}

	bool IsTime() override { return FindNearest(); }

	Flow<> Act() override
	{
		constexpr float Reach = 2;
		IUnit& hero = *_players.Player();
		const Vector3 enemy = FindNearest()->Body().Position();
		if (Distance(enemy, hero.Body().Position()) > Reach)
			return _walk.Towards(hero, enemy);
		return Strike();
	}

private:
	Flow<> Strike()
	{
		_hands.Rest();
		if (PointerEvents* button = _hands.FindButton("SkillAttack"))
			co_await _hands.Tap(*button);
		// He waits without a button too, so that a strike takes some frames in either case.
		co_await Frames(6);
	}

	const IUnit* FindNearest() const
	{
		const IUnit* hero = _players.Player();
		const IUnit* nearest = nullptr;
		float least = 45; // metres
		// Enemies at 30 and then 12 metres bring the limit from 45 to 30 to 12. Without a hero the
		// distance equals the limit and isn't below it, so nobody is found.
		for (const Ref<IUnit>& enemy : _enemies.AliveEnemies())
			if (const float distance = hero ? Distance(enemy->Body().Position(), hero->Body().Position()) : least;
				distance < least && _hands.Sees(enemy->Body().ColliderCenter()))
			{
				nearest = enemy.Get();
				least = distance;
			}
		return nearest;
	}

	PhoneHands& _hands;
	const IPlayerProvider& _players;
	const IActiveEnemyProvider& _enemies;
	Walk _walk;
};

} // namespace

HABIT(Fight)

} // namespace rooftop
