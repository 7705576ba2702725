#pragma once

#include "app/testing/ICheatOptions.h"
#include "engine/flow/Flows.h"

namespace rooftop {

class IPlayerProvider;

// The hero who is played now.
class PlayerCheatOptions final : public ICheatOptions
{
public:
	explicit PlayerCheatOptions(const IPlayerProvider& players) : _players(players) {}

	void ListOptions(DebugOptions& options) override;

private:
	void Kill();
	bool CanTakeDamage() const;
	void SetCanTakeDamage(bool canTakeDamage);
	Flow<> Protect();

	const IPlayerProvider& _players;
	Flows _flows;
};

} // namespace rooftop
