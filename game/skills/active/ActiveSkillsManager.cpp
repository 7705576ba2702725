/*
 * Keeps the skills of one unit in a list and finds them by their model's key. Skills taken away
 * are interrupted and disabled but stay listed, so adding the same key again revives the same
 * object. Adding or removing also changes a skill's place, while attribute changes switch whole
 * families on or off. Listeners may change the list during a call.
 */
#include "game/skills/active/ActiveSkillsManager.h"

#include "engine/frame/FrameLoop.h"
#include "game/core/KeepModel.h"
#include "game/skills/SkillModel.h"
#include "game/skills/SkillParameters.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitPreset.h"

#include <algorithm>

namespace rooftop {

// Throws `std::bad_cast` if the unit isn't `Referable`. Without attributes to check, nothing is
// subscribed.
ActiveSkillsManager::ActiveSkillsManager(
	IUnit& unit, const UnitSkillsEnabledStateConfig& families, Container& services)
	: EndsWith(dynamic_cast<const Referable&>(unit)), _unit(unit), _families(families), _services(services), _none(unit)
{
	if (!families.CheckAnyAttribute.IsEmpty())
		_attributes = unit.State().Attributes().OnAttributesChanged().Subscribe([this] { SwitchFamilies(); });
}

IActiveSkill* ActiveSkillsManager::RunningSkill() const
{
	for (const auto& skill : _skills)
		if (skill->Status() == SkillStatus::Running)
			return skill.get();
	return nullptr;
}

IActiveSkill* ActiveSkillsManager::Get(std::string_view key) const
{
	const auto found = std::ranges::find_if(_skills, [&](const auto& skill) { return skill->Key() == key; });
	return found == _skills.end() ? nullptr : found->get();
}

// Returns the shared `_none` for an unknown model, so `Use` does nothing then and its caller reads
// `Failed`.
IActiveSkill& ActiveSkillsManager::Get(const ActiveSkillModel& model) const
{
	IActiveSkill* found = Get(model.Key);
	return found ? *found : _none;
}

IActiveSkill& ActiveSkillsManager::Add(std::shared_ptr<const ActiveSkillModel> model)
{
	// If the key is known, the existing skill stays with its old model and the new model is
	// dropped.
	IActiveSkill* skill = Get(model->Key);
	if (!skill)
	{
		auto made = model->CreateSkill(_unit, _services); // the new skill may add others
		skill = made.get();
		_skills.push_back(KeepModel(std::move(model), std::move(made)));
	}
	if (!skill->IsEnabled())
		Enable(*skill);
	MoveUp(*skill);
	// Comes last, so the family rule may disable the skill just added.
	SwitchFamilies();
	return *skill;
}

void ActiveSkillsManager::Remove(const ActiveSkillModel& model)
{
	if (IActiveSkill* skill = Get(model.Key))
	{
		skill->Interrupt();
		skill->SetEnabled(false);
		MoveDown(*skill);
		_onRemoveSkill.Tell(*skill);
	}
}

IActiveSkill& ActiveSkillsManager::Use(const ActiveSkillModel& model)
{
	IActiveSkill& skill = Get(model);
	skill.Use(ButtonState::None, {});
	return skill;
}

void ActiveSkillsManager::InterruptAll()
{
	for (std::size_t i = 0; i < _skills.size(); ++i) // whoever hears of an end may add skills
		_skills[i]->Interrupt();
}

void ActiveSkillsManager::Clear()
{
	InterruptAll();
	// The list is emptied before the skills are discarded, so nobody finds them here meanwhile.
	// `OnRemoveSkill` isn't told.
	for (auto& skill : std::exchange(_skills, {}))
		FrameLoop::Current().Discard(std::move(skill)); // a skill may call this itself, so it is deleted later
}

void ActiveSkillsManager::Enable(IActiveSkill& skill)
{
	skill.SetEnabled(true);
	_onAddSkill.Tell(skill);
}

void ActiveSkillsManager::Disable(IActiveSkill& skill)
{
	skill.Interrupt();
	skill.SetEnabled(false);
	_onRemoveSkill.Tell(skill);
}

std::size_t ActiveSkillsManager::PlaceOf(const IActiveSkill& skill) const
{
	return std::ranges::find_if(_skills, [&](const auto& other) { return other.get() == &skill; }) - _skills.begin();
}

void ActiveSkillsManager::MoveUp(const IActiveSkill& skill)
{
	for (std::size_t place = PlaceOf(skill); place > 0 && !_skills[place - 1]->IsEnabled(); --place)
		std::swap(_skills[place - 1], _skills[place]);
}

void ActiveSkillsManager::MoveDown(const IActiveSkill& skill)
{
	// The last place is left alone: with A, B, C, D enabled, removing A gives B, C, A, D. Of two
	// skills, neither moves.
	for (std::size_t place = PlaceOf(skill); place + 2 < _skills.size() && _skills[place + 1]->IsEnabled(); ++place)
		std::swap(_skills[place], _skills[place + 1]);
}

void ActiveSkillsManager::SwitchFamilies()
{
	if (_families.CheckAnyAttribute.IsEmpty())
		return;
	const bool hasAny = _unit.State().Attributes().HasAny(_families.CheckAnyAttribute.Items());
	// With one of the attributes, the first family is off and the second on; without them, the
	// reverse.
	SwitchFamily(_families.DisableSkillFamily, !hasAny);
	SwitchFamily(_families.EnableSkillFamily, hasAny);
}

// Listeners may add and remove skills meanwhile.
void ActiveSkillsManager::SwitchFamily(std::string_view family, bool isEnabled)
{
	// Goes by index and rereads the size, since a listener's addition may reallocate the vector.
	// Skills switched here keep their places.
	for (std::size_t i = 0; i < _skills.size() && !family.empty(); ++i)
		if (IActiveSkill& skill = *_skills[i]; skill.Family() == family && skill.IsEnabled() != isEnabled)
			isEnabled ? Enable(skill) : Disable(skill);
}

} // namespace rooftop
