#pragma once

#include <vector>

namespace rooftop {

struct ProposedSideMissionChainInfo;

// Which chains of side missions the player is offered next: three at most.
class IProposedSideMissionService
{
public:
	virtual ~IProposedSideMissionService() = default;

	virtual std::vector<ProposedSideMissionChainInfo> Get() = 0;
	virtual void Generate() = 0; // chooses anew what he is offered
};

} // namespace rooftop
