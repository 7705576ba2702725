#pragma once

#include "base/Version.h"

#include <span>

namespace rooftop {

class IContentPackConfiguration;
class IContentService;
class IPortalMissionDatabase;
struct GameState;

// The game that is migrated, and what the steps ask.
struct Migration
{
	GameState& Game;
	const IPortalMissionDatabase& Portals;
	IContentService& Contents;
	const IContentPackConfiguration& ContentPacks;
};

struct MigrationStep
{
	Version Since; // the client that needed it: older games take the step
	void (*Run)(const Migration& migration);
};

// From the oldest to the newest. Later steps test whether a part is there, so a step adds no part but its own.
std::span<const MigrationStep> MigrationSteps();

} // namespace rooftop
