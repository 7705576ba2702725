#pragma once

#include "metagame/contents/Rarity.h"

#include <string_view>
#include <vector>

namespace rooftop {

class SceneObject;
struct EnemyGroupId;

// What enemies leave behind when their camp falls. It can be opened for a while. Each comes from the pool that its rarity
// names:
//
//     if (auto* suitcase = SpawnLootManager::Instance()->SpawnThrowable<Throwable>(PoolableElementId("EpicSuitcase"), place))
//         suitcase->Object().Find<ISuitcase>()->Setup(camp);
//     _reports.SendSuitcaseDropped(camp);
class ISuitcase
{
public:
	virtual ~ISuitcase() = default;

	virtual void Setup(const EnemyGroupId& droppedEnemyGroupId) = 0; // called right after the throw; the group is who left it
	virtual bool IsTimerEnabled() const = 0;                         // whether the player sees how long it will last
};

// The suitcases that lie in the scene.
class ISuitcasesService
{
public:
	virtual ~ISuitcasesService() = default;

	virtual void RegisterSuitcase(Rarity rarity, SceneObject& suitcase) = 0;
	virtual void UnregisterSuitcase(Rarity rarity, SceneObject& suitcase) = 0;
	virtual void ForceDestroySuitcases() = 0; // called when the scene is left
};

// Reports to the studio what becomes of suitcases.
class ISuitcaseAnalyticService
{
public:
	virtual ~ISuitcaseAnalyticService() = default;

	virtual void SendSuitcaseDropped(const EnemyGroupId& group) = 0;

	// The damage, if it blew up: how many others it hurt, and 1 if it hurt the player, too.
	virtual void SendSuitcaseVanished(
		std::string_view reason, const EnemyGroupId& group, const std::vector<int>* damageDealt = nullptr) = 0;
};

} // namespace rooftop
