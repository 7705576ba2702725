/*
 * Presses skill buttons, alone or in sequence, while a living enemy is within 6 metres. IsTime
 * fills _ready anew from the buttons on the screen and the lessons of the selected hero's skills;
 * Act takes one entry at random and holds its buttons one after the other. Act needs that list to
 * have an entry.
 */
#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/core/SkillComboItemData.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/skills/ISkillProvider.h"
#include "metagame/rules/skills/Skill.h"
#include "ui/battle/input/SkillInputView.h"

#include <algorithm>

namespace rooftop {

namespace {

// Somebody is near: he does one of the things that the heroes' screen has taught him, or presses another button that is ready.
class UseSkills final : public Habit
{
public:
	UseSkills(PhoneHands& hands, const IPlayerProvider& players, const IActiveEnemyProvider& enemies,
		const IHeroesSquadService& squad, const ISkillProvider& skills)
		: _hands(hands), _players(players), _enemies(enemies), _squad(squad), _skills(skills) {}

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
		// Counted from the first press: two long ones of 0.8 seconds already use up the pause.
		_next = FrameLoop::Current().Time().Time() + Pause;
		// A copy, so that filling _ready again during the waits can't take the sequence away.
		const std::vector<Press> presses = _ready[_hands.Chance.Next(0, static_cast<int>(_ready.size()))];
		for (const Press& press : presses)
		{
			if (!press.Button)
				co_return;
			const float seconds = press.IsLong ? 0.8f : 0.05f;
			co_await _hands.Hold(*press.Button, seconds);
			// Compares addresses, because two presses of a sequence can be alike.
			if (&press != &presses.back())
				co_await Frames(10); // once in the air, the next press does something else
		}
	}

private:
	struct Press
	{
		Ref<PointerEvents> Button; // is gone when its hero is
		bool IsLong = false;
	};

	bool IsEnemyNear() const
	{
		constexpr float Near = 6;
		const IUnit* hero = _players.Player();
		return hero && std::ranges::any_of(_enemies.AliveEnemies(), [&](const Ref<IUnit>& enemy) {
			return Distance(enemy->Body().Position(), hero->Body().Position()) < Near;
		});
	}

	void FindReady()
	{
		_ready.clear();
		_shown.clear();
		for (PointerEvents* part : _hands.Buttons())
			if (const auto* view = part->Object().Find<SkillInputView>(); view && view->ViewModel())
				_shown.push_back({part, view->ViewModel()});
		if (_squad.HasSelectedMember())
			for (const auto& skill : _skills.GetAllObtainedSkills(_squad.SelectedMember().CharacterId()))
				Consider(skill->ComboSequence());
		// Buttons of these families are pressed only as part of a lesson, except for the long
		// Attack below. Any other active button gets a short press of its own.
		static constexpr std::string_view Taught[] = {"Attack", "Evade", "Jump", "Dash", "WebSwing", "WebZip", "Skill", "Ultimate"};
		for (const Shown& button : _shown)
			if (const std::string& family = button.Skill->SkillFamily.Value(); family == "Attack" && CanStart(family, true))
				_ready.push_back({{*button.Part, true}}); // some heroes have such a blow without a lesson
			else if (button.Skill->IsActive.Value() && !std::ranges::count(Taught, family))
				_ready.push_back({{*button.Part}});
	}

	void Consider(const List<SkillComboItemData>& lesson)
	{
		std::vector<Press> presses;
		const Shown* last = nullptr;
		for (const SkillComboItemData& step : lesson)
		{
			const auto button = std::ranges::find_if(_shown, [&](const Shown& shown) { return shown.Skill->Icon.Value() == step.IconId; });
			// One step without an active button on the screen rules out the whole lesson.
			if (button == _shown.end() || !button->Skill->IsActive.Value())
				return;
			last = &*button;
			// A count of 3 gives three presses, and a count of 0 still gives one.
			for (int i = 0; i < std::max(step.Count, 1); ++i)
				presses.push_back({*button->Part, step.Type == SkillComboItemData::ComboType::Hold});
		}
		// A lone Attack step is no lesson to him. An empty lesson leaves last null, which the
		// count tested first keeps from being used.
		const bool isBlow = lesson.Count() == 1 && last->Skill->SkillFamily.Value() == "Attack";
		// Energy and charges are asked for the last step alone; the steps before it need only an
		// active button.
		if (last && !isBlow && CanStart(last->Skill->SkillFamily.Value(), presses.back().IsLong))
			_ready.push_back(std::move(presses));
	}

	// Whether the energy and the charges allow it.
	bool CanStart(std::string_view family, bool byLongPress) const
	{
		// The player is used unchecked, which holds because IsTime asks IsEnemyNear first, and
		// that is false without a hero.
		return std::ranges::any_of(_players.Player()->CombatManager().ActiveSkills().AllSkills(), [&](const auto& skill) {
			const ButtonState trigger = skill->UseTrigger();
			return skill->IsEnabled() && skill->Family() == family
				&& (byLongPress ? IsAmong(ButtonState::Hold, trigger) : trigger != ButtonState::Hold)
				&& skill->IsEnoughSkillEnergy() && skill->GetCurrentCharges() >= 1;
		});
	}

	struct Shown
	{
		// These plain pointers are read only during the FindReady that collected them; what has to
		// last over frames goes into Press.
		PointerEvents* Part;
		const SkillInputViewModel* Skill;
	};

	PhoneHands& _hands;
	const IPlayerProvider& _players;
	const IActiveEnemyProvider& _enemies;
	const IHeroesSquadService& _squad;
	const ISkillProvider& _skills;
	std::vector<Shown> _shown;
	std::vector<std::vector<Press>> _ready;
	double _next = 0;
};

} // namespace

HABIT(UseSkills)

} // namespace rooftop
