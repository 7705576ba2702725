/*
 * Declares the provider that makes a battle pass on demand instead of keeping one. It holds the
 * storage rather than a state, so a pass fetched after the state was replaced works on the new
 * one.
 */
#pragma once

#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/game/ISignalObserver.h"

namespace rooftop {

class IBattlePassCounterFactory;
class IBattlePassSequenceConfiguration;
class ICampaignLevelProvider;
class IGameStateStorage;

class BattlePassProvider final : public IBattlePassProvider
{
public:
	BattlePassProvider(IGameStateStorage& storage, const IBattlePassSequenceConfiguration& configuration,
		const ICampaignLevelProvider& campaign, IBattlePassCounterFactory& counters, ISignalObserver& signals)
		: _storage(storage), _configuration(configuration), _campaign(campaign), _counters(counters),
		_signals(signals) {}

	BattlePass Get() const override;

private:
	// None of these is owned. All but the storage are handed on to the passes, so they must
	// outlive those too.
	IGameStateStorage& _storage;
	const IBattlePassSequenceConfiguration& _configuration;
	const ICampaignLevelProvider& _campaign;
	IBattlePassCounterFactory& _counters;
	ISignalObserver& _signals;
};

} // namespace rooftop
