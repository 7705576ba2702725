#pragma once

#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/webs/HeldWeb.h"
#include "game/units/IUnit.h"

namespace rooftop {

// A skill that can go on with an enemy who hangs on a web.
class IWebSkill
{
public:
	virtual ~IWebSkill() = default;

	// The enemy on the web. Null as soon as he is dead or gone.
	virtual IUnit* SelectedEnemy() const = 0;
	virtual void SetTarget(IUnit* enemy) = 0;

	// Begins with this enemy, and takes over the web on which he hangs.
	virtual void Use(IUnit& enemy, HeldWeb web) = 0;
};

// What web attacks share. `WebSkillLauncher` shoots the web and then leaves the enemy to one of them.
class AbstractWebSkill : public AbstractActiveSkill, public IWebSkill
{
public:
	// If an enemy is set, the skill's search must find him. Otherwise the skill takes the best one that it finds.
	bool IsAvailable(std::string_view family, ButtonState button) override;

	IUnit* SelectedEnemy() const override;
	void SetTarget(IUnit* enemy) override { _selectedEnemy = enemy; }

	using AbstractActiveSkill::Use;
	void Use(IUnit& enemy, HeldWeb web) override;

protected:
	AbstractWebSkill(IUnit& unit, const ActiveSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs) {}

	void InitializeParameters(const SkillParameters& parameters) override;
	void OnUse(ButtonState button) override; // without an enemy the skill ends at once
	void OnSkillComplete() override;
	void OnInterrupt() override;
	void FinalizeSkill() override;

	// Wraps the selected enemy in web.
	void AddWebMeshInstantly();

	// Frees an enemy who is wrapped in web.
	void RemoveWebMeshDuringTime(float duration);

	HeldWeb Web;

private:
	Ref<IUnit> _selectedEnemy;
	HeldWeb _handedOver;
	Flows _fading{*this};
	Task<> _fade;
};

} // namespace rooftop
