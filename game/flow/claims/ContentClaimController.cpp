/*
 * Hands content to the claimers, each of which decides for itself whether it is of its kind.
 * ClaimContent starts them all at once and doesn't wait, while EnqueueContent gathers content for
 * ClaimEnqueuedContent to show one by one. Each run gets the task of the run before it, which
 * keeps them in the order of the calls.
 */
#include "game/flow/claims/ContentClaimController.h"

#include "engine/flow/Waits.h"
#include "game/flow/claims/IContentClaimer.h"
#include "studio/DevLogs.h"

#include <algorithm>

namespace rooftop {

// Rewards that gave the player nothing are null.
static bool IsToBeShown(const std::shared_ptr<const IContent>& content,
	const std::vector<const Description*>& excludedTypes)
{
	// Kinds are compared by the address of their description, so an excluded type must be the very
	// object that KindOf refers to.
	return content && std::ranges::find(excludedTypes, &KindOf(*content)) == excludedTypes.end();
}

void ContentClaimController::ClaimContent(const Contents& contents, std::function<void()> onClaimed,
	const std::vector<const Description*>& excludedTypes)
{
	// Each content carries the callback, so it may be called several times for one list.
	for (const std::shared_ptr<const IContent>& content : contents)
		if (IsToBeShown(content, excludedTypes))
			for (IContentClaimer& claimer : _claimers)
				_flows.Start(claimer.HandleClaim(content, onClaimed));
}

void ContentClaimController::EnqueueContent(const Contents& contents,
	const std::vector<const Description*>& excludedTypes)
{
	std::ranges::copy_if(contents, std::back_inserter(_enqueued),
		[&](const std::shared_ptr<const IContent>& content) { return IsToBeShown(content, excludedTypes); });
}

Flow<> ContentClaimController::ClaimEnqueuedContent()
{
	// The queue is emptied as the run starts, so what is enqueued meanwhile waits for the next
	// run. `_run` is still the earlier task here.
	const Task<> run = _flows.Start(ClaimOneByOne(std::exchange(_enqueued, {}), _run));
	_run = run;
	co_await run;
}

// The player has already got all of it, so an error while it is shown mustn't stop those who wait.
Flow<> ContentClaimController::ClaimOneByOne(Contents contents, Task<> before)
{
	// This asks only whether the earlier run is pending, so how it ended makes no difference.
	while (before.IsPending())
		co_await NextUpdate();
	const std::function<void()> nobodyAsks;
	for (const std::shared_ptr<const IContent>& content : contents)
		for (IContentClaimer& claimer : _claimers)
			try
			{
				co_await claimer.HandleClaim(content, nobodyAsks);
			}
			catch (const std::exception& error)
			{
				DevLogs::LogException(error);
			}
}

} // namespace rooftop
