#pragma once

#include "game/skills/IPassiveSkillsManager.h"

#include <vector>

namespace rooftop {

class Container;
class IUnit;

class PassiveSkillsManager : public IPassiveSkillsManager, private EndsWith
{
public:
	// `services` are those of the unit.
	PassiveSkillsManager(IUnit& unit, Container& services);

	const Event<IPassiveSkill&>& OnActivated() const override { return _onActivated; }
	const Event<IPassiveSkill&>& OnDeactivated() const override { return _onDeactivated; }
	std::span<const std::shared_ptr<IPassiveSkill>> Skills() const override { return _skills; }

	void Add(std::shared_ptr<const PassiveSkillModel> model) override;
	void Remove(const PassiveSkillModel& model) override;
	void Initialize() override;
	void Refresh() override;
	void Tick(float step) override;
	void Clear() override;

private:
	void End() override { Clear(); }

	using Act = void (PassiveSkillsManager::*)(IPassiveSkill& skill);

	// Does this with all skills, also with those that are added meanwhile.
	void ForAll(Act act);

	// Does this with one skill. If it fails, that is logged, and the unit loses the skill.
	void Do(Act act, IPassiveSkill& skill);

	void Activate(IPassiveSkill& skill);
	void Deactivate(IPassiveSkill& skill) { skill.Deactivate(); }
	void TickOne(IPassiveSkill& skill) { skill.Tick(_step); }
	void TellHealthChanged(IPassiveSkill& skill) { skill.HandleEvent(UnitEvent::HealthChanged); }

	IPassiveSkill* Find(std::string_view key) const;

	IUnit& _unit;
	Container& _services;
	std::vector<std::shared_ptr<IPassiveSkill>> _skills;
	bool _isInitialized = false;
	bool _hearsHealth = false;
	int _health = 0; // the unit's health in the last step
	float _step = 0;
	Event<IPassiveSkill&> _onActivated;
	Event<IPassiveSkill&> _onDeactivated;
};

} // namespace rooftop
