#pragma once

#include "engine/flow/Flows.h"
#include "game/combat/IDeathHandler.h"

namespace rooftop {

class IActiveSkill;
class IUnit;

class AbstractDeathHandler : public IDeathHandler
{
public:
	explicit AbstractDeathHandler(IUnit& unit);

	const Event<>& OnDead() const override { return _dead; }
	const Event<>& OnRevive() const override { return _revived; }

	void RequestDeath(bool waitForSkillComplete) override;
	void StopDeathRequest() override;
	void Death() override;

	// Something that should have ended a dying unit may have failed. When nothing happens to the unit any more, it dies.
	void DieIfForgotten();

protected:
	virtual void OnDeathComplete() = 0;

	IUnit& Unit() const { return _unit; }
	void FireReviveEvent() { _revived.Tell(); }
	void PlayDeathSound() const;

	// What follows, also when the unit's object is switched off. It ends when the unit is gone.
	Flows _routine;

private:
	bool IsDying() const;
	bool HasReactionThatLetsDie() const;
	void DieAfter(IActiveSkill* killingSkill);

	IUnit& _unit;
	Ref<IActiveSkill> _killingSkill; // the skill whose end the death waits for
	Subscription _skillEnds;
	Event<> _dead;
	Event<> _revived;
};

} // namespace rooftop
