#pragma once

#include "base/events/Subscription.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/units/UnitChanges.h"

#include <vector>

namespace rooftop {

class IUnit;

// The base of every passive skill. It counts how long the skill has been active. What is left for a skill is what it does to
// its unit meanwhile. A whole one is a source file like this, and a file in content/skills/ that names its model:
//
//     #include "base/events/SignalBus.h"
//     #include "game/skills/Makes.h"
//     #include "game/skills/passive/AbstractPassiveSkill.h"
//     #include "game/units/IUnit.h"
//     #include "game/units/IUnitState.h"
//     #include "game/units/UnitAttribute.h"
//     #include "game/units/UnitSignals.h"
//
//     struct CourageModel final : PassiveSkillModel
//     {
//         int Energy = 5; // for each blow that he takes
//
//         std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;
//
//         DESCRIBED(CourageModel)
//     };
//     DESCRIBE_DERIVED(CourageModel, PassiveSkillModel, Energy)
//
//     class Courage final : public AbstractPassiveSkill
//     {
//     public:
//         Courage(IUnit& unit, const CourageModel& model) : AbstractPassiveSkill(unit, model), _model(model) {}
//
//     private:
//         void EnableOnUnit() override
//         {
//             _changes.Apply(Unit(), UnitAttribute::DontReactToHit);
//             Hear(Unit().Events().Subscribe<TakeDamageSignal>([this] { Unit().State().ReceiveSkillEnergy(_model.Energy); }));
//         }
//
//         const CourageModel& _model;
//     };
//
//     MAKES(CourageModel, Courage)
class AbstractPassiveSkill : public IPassiveSkill
{
public:
	std::string_view Key() const override;
	std::string_view Family() const override;
	float Lifetime() const override { return _lifetime; }
	std::optional<float> TimeLeft() const override;
	bool IsActive() const override { return _isActive; }
	bool IsEnabled() const override { return _isEnabled; }
	void SetEnabled(bool isEnabled) override { _isEnabled = isEnabled; }

	void Activate() override;
	void Deactivate() override;
	void Tick(float step) override;
	void HandleEvent(UnitEvent) override {}

protected:
	AbstractPassiveSkill(IUnit& unit, const PassiveSkillModel& model);

	virtual void EnableOnUnit() = 0;

	// The skill was activated again while it was active. Perhaps its unit was revived, which takes all attributes away.
	virtual void Renew() {}

	// The skill hears no events any more when this is called. The changes in `_changes` are taken back afterwards.
	virtual void DisableOnUnit() {}
	virtual void OnTick(float) {} // in seconds, also while it isn't active

	// Keeps a subscription for as long as the skill is active.
	void Hear(Subscription subscription) { _heard.push_back(std::move(subscription)); }

	virtual void AnimatorEventsListener(std::string_view) {} // only while the skill is active, and registers for them
	void RegisterAnimatorEvents();
	void UnregisterAnimatorEvents() { _animatorEvents.End(); }

	IUnit& Unit() const { return _unit; }

	// What is changed for as long as the skill is active.
	UnitChanges _changes;

private:
	IUnit& _unit;
	const PassiveSkillModel& _model;
	bool _isEnabled = false;
	bool _isActive = false;
	float _lifetime = 0;
	Subscription _animatorEvents;
	std::vector<Subscription> _heard;
};

} // namespace rooftop
