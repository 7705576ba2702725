/*
 * Declares two pages of debug options, one for the experience of a district and one for the battle
 * pass. Each is handed the storage of the game state, a read-only provider and an observer of
 * signals. They are held as references, so all three must outlive the page.
 */
#pragma once

#include "app/testing/ICheatOptions.h"
#include "base/ids/DistrictId.h"
#include "metagame/rules/game/ISignalObserver.h"

namespace rooftop {

class IBattlePassProvider;
class IDistrictProgressionProvider;
class IGameStateStorage;
struct DistrictProgressionState;

// The experience of one district.
class DistrictProgressionCheatOptions final : public ICheatOptions
{
public:
	DistrictProgressionCheatOptions(
		IGameStateStorage& storage, const IDistrictProgressionProvider& progressions, ISignalObserver& signals)
		: _storage(storage), _progressions(progressions), _signals(signals) {}

	void ListOptions(DebugOptions& options) override;

private:
	int Level() const;
	// Not const, unlike Level, since it hands out state that can be changed. Level therefore can't
	// call it.
	DistrictProgressionState& State();
	void CompleteLevel();

	IGameStateStorage& _storage;
	const IDistrictProgressionProvider& _progressions;
	ISignalObserver& _signals;
	DistrictId _district; // none until one is picked
	int _addedExperience = 0;
};

class BattlePassCheatOptions final : public ICheatOptions
{
public:
	BattlePassCheatOptions(IGameStateStorage& storage, const IBattlePassProvider& battlePass, ISignalObserver& signals)
		: _storage(storage), _battlePass(battlePass), _signals(signals) {}

	void ListOptions(DebugOptions& options) override;

private:
	void CompleteLevel();
	void ResetRewards();

	IGameStateStorage& _storage;
	const IBattlePassProvider& _battlePass;
	ISignalObserver& _signals;
	int _addedExperience = 0;
};

} // namespace rooftop
