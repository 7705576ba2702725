/*
 * Declares the page that resets the game or fetches the remote configuration through a data
 * service, which must outlive it.
 */
#pragma once

#include "app/testing/ICheatOptions.h"
#include "engine/flow/Flows.h"

namespace rooftop {

class IRemoteDataService;

class ResetGameCheatOptions final : public ICheatOptions
{
public:
	explicit ResetGameCheatOptions(IRemoteDataService& remote) : _remote(remote) {}

	void ListOptions(DebugOptions& options) override;

private:
	static void ResetGame();

	IRemoteDataService& _remote;
	// A member, so that a fetch still has an owner after its action has returned.
	Flows _flows;
};

} // namespace rooftop
