#include "app/player/Habits.h"
#include "app/player/IsWorthHolding.h"
#include "app/player/PhoneHands.h"
#include "engine/canvas/EventSystem.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "ui/battle/SkillInputView.h"

#include <algorithm>

namespace rooftop {

namespace {

// Somebody is near: he presses whatever button is ready, sometimes for long.
class UseSkills final : public Habit
{
public:
	UseSkills(PhoneHands& hands, const IPlayerProvider& players, const IActiveEnemyProvider& enemies)
		: _hands(hands), _players(players), _enemies(enemies) {}

	bool IsTime() override
	{
		const double now = FrameLoop::Current().Time().Time();
		if (now < _next || !IsEnemyNear())
			return false;
		FindReady();
		return !_ready.empty();
	}

	Flow<> Act() override
	{
		constexpr double Pause = 1.5; // he strikes in between
		_next = FrameLoop::Current().Time().Time() + Pause;
		const int mood = _hands.Chance.Next(0, 12);
		if (PointerEvents* attack = mood == 0 ? _hands.FindButton("SkillAttack") : nullptr)
		{
			co_await _hands.Hold(*attack, 0.8f); // a long press may be another blow
			co_return;
		}
		if (PointerEvents* jump = mood == 1 ? _hands.FindButton("SkillJump") : nullptr)
		{
			co_await _hands.Tap(*jump); // and in the air a skill may be another one
			co_await Frames(10);
			FindReady();
		}
		if (_ready.empty())
			co_return;
		PointerEvents& button = *_ready[_hands.Chance.Next(0, static_cast<int>(_ready.size()))];
		const bool holds = mood < 4 || (mood < 10 && IsForLong(button));
		const float seconds = holds ? 0.8f : 0.05f;
		co_await _hands.Hold(button, seconds);
	}

private:
	bool IsEnemyNear() const
	{
		constexpr float Near = 6;
		const IUnit* hero = _players.Player();
		return hero && std::ranges::any_of(_enemies.AliveEnemies(), [&](const Ref<IUnit>& enemy) {
			return Distance(enemy->Body().Position(), hero->Body().Position()) < Near;
		});
	}

	bool IsForLong(const PointerEvents& button) const
	{
		const IUnit* hero = _players.Player();
		return hero && IsWorthHolding(*hero, button.Object().Find<SkillInputView>()->ViewModel()->SkillFamily.Value());
	}

	void FindReady()
	{
		static constexpr std::string_view Others[] = {"Attack", "Evade", "Jump", "Dash", "WebSwing", "WebZip"}; // other habits press these
		_ready.clear();
		for (PointerEvents* part : EventSystem::Current().FindPressable())
			if (const auto* view = part->Object().Find<SkillInputView>(); view && view->ViewModel())
				if (const SkillInputViewModel& skill = *view->ViewModel();
					skill.IsActive.Value() && !std::ranges::count(Others, skill.SkillFamily.Value()))
					_ready.push_back(part);
	}

	PhoneHands& _hands;
	const IPlayerProvider& _players;
	const IActiveEnemyProvider& _enemies;
	std::vector<PointerEvents*> _ready;
	double _next = 0;
};

} // namespace

HABIT(UseSkills)

} // namespace rooftop
