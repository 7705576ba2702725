#pragma once

#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/active/EmptySkill.h"

#include <vector>

namespace rooftop {

class Container;
struct UnitSkillsEnabledStateConfig;

class ActiveSkillsManager : public IActiveSkillsManager, private EndsWith
{
public:
	// `families` must outlive it; `services` are those of the unit.
	ActiveSkillsManager(IUnit& unit, const UnitSkillsEnabledStateConfig& families, Container& services);

	const Event<IActiveSkill&>& OnAddSkill() const override { return _onAddSkill; }
	const Event<IActiveSkill&>& OnRemoveSkill() const override { return _onRemoveSkill; }

	std::span<const std::shared_ptr<IActiveSkill>> AllSkills() const override { return _skills; }
	IActiveSkill* RunningSkill() const override;
	IActiveSkill& Get(const ActiveSkillModel& model) const override;
	IActiveSkill* Get(std::string_view key) const override;

	IActiveSkill& Add(std::shared_ptr<const ActiveSkillModel> model) override;
	void Remove(const ActiveSkillModel& model) override;
	IActiveSkill& Use(const ActiveSkillModel& model) override;
	void InterruptAll() override;
	void Clear() override;

private:
	void End() override { Clear(); }

	void Enable(IActiveSkill& skill);
	void Disable(IActiveSkill& skill);

	// A skill that the unit gets moves before the lost ones; a lost one moves behind the others, but never to the last place.
	void MoveUp(const IActiveSkill& skill);
	void MoveDown(const IActiveSkill& skill);
	std::size_t PlaceOf(const IActiveSkill& skill) const;

	void SwitchFamilies();
	void SwitchFamily(std::string_view family, bool isEnabled);

	IUnit& _unit;
	const UnitSkillsEnabledStateConfig& _families;
	Container& _services;
	std::vector<std::shared_ptr<IActiveSkill>> _skills;
	mutable EmptySkill _none; // for models that the unit lacks
	Event<IActiveSkill&> _onAddSkill;
	Event<IActiveSkill&> _onRemoveSkill;
	Subscription _attributes;
};

} // namespace rooftop
