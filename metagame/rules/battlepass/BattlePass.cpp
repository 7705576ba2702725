/*
 * Gives the general Progression what is particular to the battle pass: limits and levels from the
 * configuration, counters from the factory and signals of its own types. The base class and this
 * one work on the same state object. GetSequence wraps the state of one track in a
 * BattlePassSequence, which carries a copy of this pass to learn the level reached.
 */
#include "metagame/rules/battlepass/BattlePass.h"

#include "base/AssertUtils.h"
#include "base/events/SignalBus.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/battlepass/IBattlePassSequenceConfiguration.h"
#include "metagame/rules/battlepass/BattlePassSequence.h"
#include "metagame/rules/battlepass/BattlePassSignals.h"
#include "metagame/rules/progress/IBattlePassCounterFactory.h"
#include "metagame/rules/progress/IProgressionCounter.h"
#include "metagame/state/BattlePassState.h"

namespace rooftop {

// The base class is initialised first and gets a copy of the pointer; after that, state is moved
// into _state. Moving it into the base instead would leave _state null.
BattlePass::BattlePass(std::shared_ptr<BattlePassState> state, const IBattlePassSequenceConfiguration& configuration,
	const ICampaignLevelProvider& campaign, IBattlePassCounterFactory& counters, ISignalObserver& signals)
	: Progression(state, campaign), _state(std::move(state)), _configuration(&configuration), _counters(&counters),
	_signals(&signals) {}

bool BattlePass::IsPremiumActivated() const { return _state->IsPremiumActivated; }

BattlePassSequence BattlePass::GetSequence(BattlePassSequenceId battlePassSequenceId) const
{
	AssertUtils::NotEmpty(battlePassSequenceId, "battlePassSequenceId");
	// The tracks come from BattlePassInitializeService::RefreshBattlePass, so that has to run
	// first; a track that isn't in the state ends in the exception below.
	for (const Owned<BattlePassSequenceState>& sequence : _state->BattlePassSequences)
		if (sequence->BattlePassSequenceId == battlePassSequenceId)
			return BattlePassSequence(sequence.Share(), *_configuration, *this);
	throw InvalidOperationException(Format("Can't get battle pass for {0}", battlePassSequenceId));
}

// The track that lags behind decides. With free at 7 and premium at 3 the result is 3 once premium
// is activated; until then it is 7, and the premium track isn't even looked up.
int BattlePass::FindMinimumRewardLevel() const
{
	int free = GetSequence(BattlePassSequenceId::Free).CurrentRewardLevel();
	return IsPremiumActivated() ? std::min(free, GetSequence(BattlePassSequenceId::Premium).CurrentRewardLevel()) : free;
}

bool BattlePass::IsAnyRewardCollected() const
{
	return GetSequence(BattlePassSequenceId::Free).IsAnyRewardCollected();
}

ProgressionLevelInfo BattlePass::GetLevelInfo(int experience) const
{
	return _configuration->GetLevelInfo(experience, Levels());
}

int BattlePass::GetLevelExperienceRequired(int level) const
{
	return _configuration->GetExperienceRequired(level, Levels());
}

// Experience, levels and MaxExperience are all measured on the free track. Taking one of them from
// the premium track could let the level and its limit drift apart.
const BattlePassSequenceConfig& BattlePass::Levels() const { return _configuration->Get(BattlePassSequenceId::Free); }
int BattlePass::CampaignLevelRequiredForUnlock() const { return _configuration->CampaignLevelRequiredForUnlock(); }
int BattlePass::MaxExperience() const { return _configuration->GetMaxExperience(BattlePassSequenceId::Free); }

std::vector<const IProgressionCounterConfig*> BattlePass::CounterConfigs() const
{
	return _configuration->GetAllCounters();
}

std::shared_ptr<IProgressionCounter> BattlePass::CreateCounter(std::shared_ptr<ProgressionCounterState> state) const
{
	return _counters->Create(std::move(state));
}

void BattlePass::SendProgressionCounterExperienceEarnedSignal(int experienceEarned, ProgressionCounterId counterId)
{
	_signals->Fire(BattlePassCounterExperienceEarnedSignal{{experienceEarned, counterId}});
}

void BattlePass::SendExperienceChangedSignal(int oldExperience, int newExperience, ProgressionCounterId counterId)
{
	_signals->Fire(BattlePassExperienceChangedSignal{{oldExperience, newExperience, counterId}});
}

void BattlePass::SendLevelChangedSignal(int oldLevel, int newLevel, ProgressionCounterId counterId)
{
	_signals->Fire(BattlePassLevelChangedSignal{oldLevel, newLevel, counterId});
}

} // namespace rooftop
