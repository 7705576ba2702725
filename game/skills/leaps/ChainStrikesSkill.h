#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/JumpData.h"

namespace rooftop {

class ICombatMessagesReceiver;
struct CombatMessageData;

// Leaps from one enemy to the next and strikes each, for as long as the player presses again in time and nobody blocks.
struct ChainStrikesSkillModel final : ActiveSkillModel
{
	float AllowContinueAfter = 0; // share of a leap after which a press counts
	int JumpsCount = 3;           // at most
	List<JumpData> Jumps = Empty; // the animations that the patterns choose from
	List<int> JumpDamages = Empty; // the damage of one strike after another
	List<List<int>> AnimationsPatterns = Empty; // one is drawn; it names the entry of `Jumps` for each leap
	float ShortJumpDistance = 0;  // metres between the bodies, up to which it is a `ShortJump`
	float DamageMultiplierStep = 0.65f; // as the battle screen shows it
	JumpData Jump;      // how it moves, and how it strikes
	JumpData ShortJump; // how it moves

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(ChainStrikesSkillModel)
};

class ChainStrikesSkill final : public AbstractActiveSkill
{
public:
	ChainStrikesSkill(IUnit& unit, const ChainStrikesSkillModel& model, const IConfigProviderService& configs,
		ICombatMessagesReceiver& messages)
		: AbstractActiveSkill(unit, model, configs), _model(model), _messages(messages) {}

	bool TryContinue(ButtonState button) override;

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;
	void AnimatorEventsListener(std::string_view event) override;

	bool CanLeap() const;
	Flow<> Leap();
	JumpData ChooseJump() const;
	void ShowHits() const;
	void HearMessage(const CombatMessageData& message);
	IUnit* FindNextTarget();

	const ChainStrikesSkillModel& _model;
	ICombatMessagesReceiver& _messages;
	Subscription _heard;

	const List<int>* _pattern = nullptr;
	int _jumps = 0; // leaps so far
	std::vector<Ref<IUnit>> _hitUnits; // whom it has hit since everybody had his turn
	bool _isNextWanted = false;
	double _nextCountsFrom = 0;
	bool _hasHit = false; // the last strike has hit, or there was nobody to hit
};

} // namespace rooftop
