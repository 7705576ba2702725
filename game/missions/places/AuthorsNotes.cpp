#include "engine/scene/Component.h"

// What authors of scenes note for themselves. Nothing reads it.
namespace rooftop {

namespace {

// The names that spawn points may have.
struct SpawnPointsConfig
{
	List<std::string> SpawnPointsName = Empty;

	DESCRIBED(SpawnPointsConfig)
};

// A stage of a level begins here.
class LevelStageSpawnPosition final : public Component
{
	DESCRIBED(LevelStageSpawnPosition)
};

} // namespace

DESCRIBE(SpawnPointsConfig, SpawnPointsName)
DESCRIBE_DERIVED(LevelStageSpawnPosition, Component)

} // namespace rooftop
