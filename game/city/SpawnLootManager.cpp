#include "game/city/SpawnLootManager.h"

#include "game/city/loot/WorldLoot.h"
#include "metagame/resources/IResource.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(ResourceLootParticle, Resource, KeyId)
DESCRIBE_DERIVED(SpawnLootManager, Component, Settings, MaxSpawnCount)

void SpawnLootManager::SpawnResource(const IResource& resource, int count, const Vector3& position)
{
	const auto particle = std::ranges::find_if(Settings,
		[&](const ResourceLootParticle& setting) { return setting.Resource->IsMatch(resource); });
	if (particle == Settings.end())
		return;
	for (int piece = std::min(count, MaxSpawnCount); piece > 0; --piece)
		SpawnThrowable<WorldLoot>(particle->KeyId, position);
}

} // namespace rooftop
