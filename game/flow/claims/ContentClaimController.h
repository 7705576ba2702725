#pragma once

#include "base/container/All.h"
#include "engine/flow/Flows.h"
#include "game/interactions/IContentClaimController.h"

namespace rooftop {

class IContentClaimer;

class ContentClaimController final : public IContentClaimController
{
public:
	explicit ContentClaimController(All<IContentClaimer> claimers) : _claimers(std::move(claimers)) {}

	void ClaimContent(const Contents& contents, std::function<void()> onClaimed,
		const std::vector<const Description*>& excludedTypes) override;
	void EnqueueContent(const Contents& contents, const std::vector<const Description*>& excludedTypes) override;

	// One run follows another, and goes on even if the caller has stopped.
	Flow<> ClaimEnqueuedContent() override;

private:
	Flow<> ClaimOneByOne(Contents contents, Task<> before);

	All<IContentClaimer> _claimers;
	Contents _enqueued;
	Task<> _run; // the last one
	Flows _flows;
};

} // namespace rooftop
