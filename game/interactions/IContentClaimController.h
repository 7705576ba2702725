#pragma once

#include "engine/flow/Flow.h"
#include "metagame/contents/Contents.h"

#include <functional>

namespace rooftop {

struct Description;

// Shows the player what he got, each thing in its own window. He has it already.
class IContentClaimController
{
public:
	virtual ~IContentClaimController() = default;

	// Shows it at once. Kinds that are excluded aren't shown: `{&RecordOf<ResourceContent>::Info}`.
	virtual void ClaimContent(const Contents& contents, std::function<void()> onClaimed = {},
		const std::vector<const Description*>& excludedTypes = {}) = 0;

	// Keeps it for `ClaimEnqueuedContent`, when there is time for it.
	virtual void EnqueueContent(const Contents& contents, const std::vector<const Description*>& excludedTypes = {}) = 0;
	virtual Flow<> ClaimEnqueuedContent() = 0;
};

} // namespace rooftop
