/*
 * Turns money and resources into pooled pieces that are thrown into the scene. SpawnResource
 * throws pieces for show, while those of SpawnCollectableCash carry an amount and are collected
 * later, which BringCash can do at once.
 */
#include "game/city/SpawnLootManager.h"

#include "base/random/Random.h"
#include "game/city/loot/CollectableLoot.h"
#include "game/city/loot/CollectablesCollector.h"
#include "game/city/loot/WorldLoot.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/Cash.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(ResourceLootParticle, Resource, KeyId)
DESCRIBE_DERIVED(SpawnLootManager, Component, Settings, MaxSpawnCount)

void SpawnLootManager::SpawnResource(const IResource& resource, int count, const Vector3& position)
{
	// The first setting that matches wins, so the order of Settings matters if several do.
	const auto particle = std::ranges::find_if(Settings,
		[&](const ResourceLootParticle& setting) { return setting.Resource->IsMatch(resource); });
	if (particle == Settings.end())
		return;
	for (int piece = std::min(count, MaxSpawnCount); piece > 0; --piece)
		SpawnThrowable<WorldLoot>(particle->KeyId, position);
}

void SpawnLootManager::ShowPaidCash(int cash, const Vector3& player)
{
	constexpr int CashInPiece = 50;
	// Rounded down: 120 shows 2 pieces and 49 shows none; 600 would be 12, which the default
	// MaxSpawnCount cuts to 10.
	SpawnResource(Cash(cash), cash / CashInPiece, player);
}

void SpawnLootManager::SpawnCollectableCash(
	const Cash& cash, const UnitId& source, const Vector3& position, int splitOnParts)
{
	static const PoolableElementId CollectableCash("CollectableCash");
	for (int part = 0; part < splitOnParts; ++part)
	{
		const Vector3 aside = Random::OfEngine().InSphere();
		auto* piece = SpawnThrowable<CollectableLoot>(CollectableCash, position + Vector3(aside.x, 0, aside.z));
		// Each part asks for the same key, so the loop ends at the first failure.
		if (!piece)
			return;
		// 100 in 3 parts gives 33 each. The loop doesn't run for 0 parts, so nothing is divided by
		// zero.
		const int amount = cash.Amount.Value() / splitOnParts;
		piece->Setup(std::make_shared<ResourceContent>(Make<Cash>(amount)), source);
	}
}

void SpawnLootManager::BringCash(SceneObject& player)
{
	if (auto* pockets = player.FindInChildren<CollectablesCollector>())
		pockets->TakeAll();
}

} // namespace rooftop
