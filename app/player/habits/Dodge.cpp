/*
 * Taps the evade button when the threat of some living enemy rises above 0.6, and then looks away
 * for two seconds. Act looks the button up again without a check, so it has to follow directly on
 * an IsTime that was true.
 */
#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"

#include <algorithm>

namespace rooftop {

namespace {

// The mark above the hero warns of a blow. He isn't quick enough for every one.
class Dodge final : public Habit
{
public:
	Dodge(PhoneHands& hands, const IActiveEnemyProvider& enemies) : _hands(hands), _enemies(enemies) {}

	bool IsTime() override
	{
		constexpr float Late = 0.6f;
		constexpr double Pause = 2;
		const double now = FrameLoop::Current().Time().Time();
		if (now < _next || !std::ranges::any_of(_enemies.AliveEnemies(), [&](const auto& enemy) { return enemy->State().Threat() > Late; }))
			return false;
		// The pause starts even if the button can't be found: a threat noticed at 10 keeps him
		// from the next one until 12.
		_next = now + Pause;
		return _hands.FindButton("SkillEvade");
	}

	Flow<> Act() override { return _hands.Tap(*_hands.FindButton("SkillEvade")); }

private:
	PhoneHands& _hands;
	const IActiveEnemyProvider& _enemies;
	double _next = 0;
};

} // namespace

HABIT(Dodge)

} // namespace rooftop
