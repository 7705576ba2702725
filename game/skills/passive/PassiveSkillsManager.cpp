/*
 * Keeps the passive skills of one unit, looked up by key, and drives them from activation to the
 * end. Skills added before Initialize are only enabled and become active there; later ones become
 * active in Add. A skill that is removed, runs out or fails is disabled but stays in the list
 * until Clear, so adding its key again reuses the same object.
 */
#include "game/skills/passive/PassiveSkillsManager.h"

#include "base/Log.h"
#include "engine/frame/FrameLoop.h"
#include "game/core/KeepModel.h"
#include "game/skills/SkillModel.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"

#include <algorithm>

namespace rooftop {

PassiveSkillsManager::PassiveSkillsManager(IUnit& unit, Container& services)
	: EndsWith(dynamic_cast<const Referable&>(unit)), _unit(unit), _services(services)
{
}

void PassiveSkillsManager::Add(std::shared_ptr<const PassiveSkillModel> model)
{
	IPassiveSkill* skill = Find(model->Key);
	if (!skill)
	{
		auto made = model->CreateSkill(_unit, _services);
		skill = made.get();
		// The model is moved only after CreateSkill has used it. `skill` stays valid, as the
		// object itself doesn't move.
		_skills.push_back(KeepModel(std::move(model), std::move(made)));
	}
	skill->SetEnabled(true);
	if (_isInitialized)
		Do(&PassiveSkillsManager::Activate, *skill);
}

void PassiveSkillsManager::Remove(const PassiveSkillModel& model)
{
	IPassiveSkill* skill = Find(model.Key);
	if (!skill)
		return;
	if (skill->IsActive())
	{
		skill->Deactivate();
		_onDeactivated.Tell(*skill);
	}
	// Tick takes a skill that is enabled but inactive for one whose time is up, so without this it
	// would tell of the end a second time.
	skill->SetEnabled(false);
}

void PassiveSkillsManager::Initialize()
{
	if (std::exchange(_isInitialized, true))
		return;
	_hearsHealth = true;
	// Taken before the skills activate: if one of them changes the health, the next Tick sees the
	// difference and tells all of them.
	_health = _unit.State().Health().Value();
	ForAll(&PassiveSkillsManager::Activate);
	ForAll(&PassiveSkillsManager::TellHealthChanged);
}

void PassiveSkillsManager::Refresh()
{
	for (std::size_t i = 0; i < _skills.size(); ++i)
		if (_skills[i]->IsEnabled())
			Do(&PassiveSkillsManager::Activate, *_skills[i]);
}

void PassiveSkillsManager::Tick(float step)
{
	if (!_isInitialized)
		return;
	// Health is compared once a step, so several changes are told as one, and a fall from 100 to
	// 80 and back between two steps isn't told.
	if (const int health = _unit.State().Health().Value(); _hearsHealth && _health != health)
	{
		_health = health;
		ForAll(&PassiveSkillsManager::TellHealthChanged);
	}
	_step = step;
	ForAll(&PassiveSkillsManager::TickOne);

	// Removes skills whose time is up. Whoever hears of that may add others, or clear all.
	for (std::size_t i = _skills.size(); i > 0; --i)
		if (i <= _skills.size() && !_skills[i - 1]->IsActive() && _skills[i - 1]->IsEnabled())
		{
			_skills[i - 1]->SetEnabled(false);
			_onDeactivated.Tell(*_skills[i - 1]);
		}
}

void PassiveSkillsManager::Clear()
{
	// Listeners of `_onDeactivated` aren't told here, unlike in Remove and Tick.
	ForAll(&PassiveSkillsManager::Deactivate);
	for (auto& skill : std::exchange(_skills, {}))
		FrameLoop::Current().Discard(std::move(skill)); // a skill may call this itself, so it is deleted later
	_hearsHealth = false;
}

IPassiveSkill* PassiveSkillsManager::Find(std::string_view key) const
{
	const auto found = std::ranges::find_if(_skills, [&](const auto& skill) { return skill->Key() == key; });
	return found == _skills.end() ? nullptr : found->get();
}

void PassiveSkillsManager::Activate(IPassiveSkill& skill)
{
	skill.Activate();
	_onActivated.Tell(skill);
}

void PassiveSkillsManager::ForAll(Act act)
{
	for (std::size_t i = 0; i < _skills.size(); ++i)
		Do(act, *_skills[i]);
}

void PassiveSkillsManager::Do(Act act, IPassiveSkill& skill)
{
	try
	{
		(this->*act)(skill);
	}
	catch (...)
	{
		// Disabled before it is deactivated, so that Tick doesn't count a failed skill among those
		// whose time is up.
		Log::Current().WriteException(std::current_exception(), skill.Key());
		skill.SetEnabled(false);
		if (skill.IsActive())
			Do(&PassiveSkillsManager::Deactivate, skill);
	}
}

} // namespace rooftop
