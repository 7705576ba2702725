/*
 * Declares the source of the cards on which side missions are offered. It holds references only,
 * so the three objects passed in must outlive it, and its own state never goes stale when the
 * progress changes.
 */
#pragma once

#include "game/missions/IProposedSideMissionService.h"

namespace rooftop {

class ISideMissionDatabase;
class ISideMissionProgressService;
class ISideMissionProvider;
struct MissionChainId;

class ProposedSideMissionService final : public IProposedSideMissionService
{
public:
	ProposedSideMissionService(ISideMissionProgressService& progress, const ISideMissionProvider& available,
		const ISideMissionDatabase& database)
		: _progress(progress), _available(available), _database(database) {}

	std::vector<ProposedSideMissionChainInfo> Get() override;
	void Generate() override;

private:
	ISideMissionProgressService& _progress;
	const ISideMissionProvider& _available;
	const ISideMissionDatabase& _database;
};

} // namespace rooftop
