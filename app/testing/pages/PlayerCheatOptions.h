/*
 * Declares the cheat page for the hero, with the flow that keeps him from damage.
 */
#pragma once

#include "app/testing/ICheatOptions.h"
#include "engine/flow/Flows.h"

namespace rooftop {

class ICameraManager;
class IPlayerProvider;

// The hero who is played now.
class PlayerCheatOptions final : public ICheatOptions
{
public:
	PlayerCheatOptions(const IPlayerProvider& players, const ICameraManager& cameras)
		: _players(players), _cameras(cameras) {}

	void ListOptions(DebugOptions& options) override;

private:
	void Kill();
	bool CanTakeDamage() const;
	void SetCanTakeDamage(bool canTakeDamage);
	Flow<> Protect();

	const IPlayerProvider& _players;
	const ICameraManager& _cameras;
	// Runs Protect() at most once, since SetCanTakeDamage() stops it before each start.
	Flows _flows;
};

} // namespace rooftop
