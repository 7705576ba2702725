#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"

#include <array>
#include <functional>
#include <string>

namespace rooftop {

class GameStateMender;
class GameStateStorage;
class ICharacterConfiguration;
class IGameConfigVersionProvider;
class IGameService;
class SignalBus;

// Decides which game is played:
// 1. the saved one, in which whatever is damaged comes from the last copy, see `GameStateMender` and `Preferences::KeepCopy`;
// 2. if it can't be used, the copy;
// 3. if that can't either, the saved one once more: nobody can be played in it, so it gets the hero of a new game;
// 4. what is whole of a saved one that ends in the middle.
// Only if all of them fail a new game must begin. A saved game that isn't played is kept under another key.
class GameStateRecovery final : public IInitialize
{
public:
	GameStateRecovery(GameStateStorage& storage, const GameStateMender& mender, IGameService& games,
		const ICharacterConfiguration& heroes, IGameConfigVersionProvider& config, SignalBus& signals)
		: _storage(storage), _mender(mender), _games(games), _heroes(heroes), _config(config), _signals(signals) {}

	void Initialize() override;

	// Runs `load`, which reads and migrates the game of the storage, until there is one that it can use. False if there
	// is none.
	bool TryLoad(const std::function<void()>& load);

private:
	using Load = std::function<void()>;

	std::string ReadCopy() const;
	bool CanUse(const std::string& document, const Load& load);
	bool Try(const std::string& document, const Load& load);
	bool HasHero() const;

	GameStateStorage& _storage;
	const GameStateMender& _mender;
	IGameService& _games;
	const ICharacterConfiguration& _heroes;
	IGameConfigVersionProvider& _config;
	SignalBus& _signals;
	std::array<Subscription, 5> _subscriptions;
};

} // namespace rooftop
