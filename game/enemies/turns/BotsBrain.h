/*
 * Declares the brain that hands out turns for all targets, and the factory that makes it. The
 * brain owns its managers, but only points to the bots and refers to the configs and the target
 * storage. SetPlay starts and stops its loop; bots can be registered in either state.
 */
#pragma once

#include "base/events/Event.h"
#include "engine/flow/Flows.h"
#include "game/enemies/IBotsBrain.h"
#include "game/signals/ISignalObservable.h"

#include <vector>

namespace rooftop {

class BotTokensManager;
class IBotTargetsStorage;
class ITokenTransferConfiguration;

class BotsBrain final : public IBotsBrain
{
public:
	BotsBrain(const IBotsBrainConfigStorage& configs, const ITokenTransferConfiguration& transfer, IBotTargetsStorage& targets,
		ISignalObservable& signals);
	~BotsBrain() override;

	BotsBrainId Id() const override { return _id; }
	int TotalAttacks() const override;
	void SetPlay(bool isPlaying) override;
	void RegisterBot(Bot& bot) override;
	void RemoveBot(Bot& bot) override;

private:
	void AddStoredTargets();
	void AddTarget(IUnit& target);
	void RemoveTarget(IUnit& target);
	Flow<> GiveTurns();
	void Tick();

	const BotsBrainId _id;
	const IBotsBrainConfigStorage& _configs;
	const ITokenTransferConfiguration& _transfer;
	IBotTargetsStorage& _targets;
	// Kept apart from the managers, so that a player's manager made later can get them all. Not
	// owned: call RemoveBot before a bot is destroyed.
	std::vector<Bot*> _bots;
	std::vector<std::unique_ptr<BotTokensManager>> _managers; // one a target, the player's first
	BotTokensManager* _playerTargetManager = nullptr; // made for the player's first unit, and kept for all later ones
	Subscription _targetAdded;
	Subscription _targetRemoved;
	// Unlike the two above, it isn't reset by SetPlay.
	Subscription _missionChanged;
	// Declared last and so destroyed first, while the managers that its ticks use still exist.
	Flows _loop;
};

class BotsBrainFactory final : public IBotsBrainFactory
{
public:
	BotsBrainFactory(const IBotsBrainConfigStorage& configs, const ITokenTransferConfiguration& transfer,
		IBotTargetsStorage& targets, ISignalObservable& signals)
		: _configs(configs), _transfer(transfer), _targets(targets), _signals(signals) {}

	std::unique_ptr<IBotsBrain> Create() override
	{
		return std::make_unique<BotsBrain>(_configs, _transfer, _targets, _signals);
	}

private:
	const IBotsBrainConfigStorage& _configs;
	const ITokenTransferConfiguration& _transfer;
	IBotTargetsStorage& _targets;
	ISignalObservable& _signals;
};

} // namespace rooftop
