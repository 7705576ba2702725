#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/TargetPositionProvider.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/ComboModel.h"

#include <optional>

namespace rooftop {

// Spins towards an enemy, or ahead. From "enableWhirlwind" to "disableWhirlwind" whoever stands around is hit again and again.
struct FuryWhirlwindSkillModel final : ActiveSkillModel
{
	// One combo is drawn each time: its single animation, its first attack, and the second attack for electric claws.
	List<ComboModel> Combos = Empty;
	int ComboMaxRepeatTimes = 3;  // how often one combo may follow itself
	Vector2 MinMaxDistance;       // x: metres ahead if there is no enemy
	float SplashDistance = 0;     // from the unit, in metres
	float SplashDelay = 0;        // seconds from one hit to the next
	float VelocityMultiplier = 1; // 1 covers the way in the time of the animation

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(FuryWhirlwindSkillModel)
};

class FuryWhirlwindSkill final : public AbstractActiveSkill
{
public:
	FuryWhirlwindSkill(IUnit& unit, const FuryWhirlwindSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	Flow<> SkillSequence() override;
	void FinalizeSkill() override { StopSpinning(); }
	void AnimatorEventsListener(std::string_view event) override;

	void DrawCombo();
	TargetPositionProvider FindGoal() const;
	void StartSpinning();
	void StopSpinning();
	Flow<> Travel();
	Flow<> Splash();
	std::shared_ptr<const DamageObject> PrepareHit();

	const ComboModel& Combo() const { return _model.Combos[_currentCombo]; }

	const FuryWhirlwindSkillModel& _model;
	int _currentCombo = -1; // this and the next member count from one use to the next
	int _comboRepeatTimes = 0;
	std::optional<TargetPositionProvider> _goal;
	bool _isSpinning = false;
	UnitChanges _spinning;
};

} // namespace rooftop
