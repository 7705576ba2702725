/*
 * Decides when a hero's box is in the world. A loaded scene releases the old boxes and places
 * those that belong there, a completed mission may throw one before the player, and obtaining a
 * hero destroys his box. Placing and throwing both end in Keep, which notes the box in
 * _spawnedLootBoxes, and the lookups and removals work from that map. Nothing is heard before
 * Initialize has subscribed.
 */
#include "game/city/loot/HeroBoxService.h"

#include "base/events/SignalBus.h"
#include "base/maths/Quaternion.h"
#include "engine/physics/Physics.h"
#include "game/analytics/IAnalytics.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/city/SpawnLootManager.h"
#include "game/city/loot/HeroLootBox.h"
#include "game/city/loot/TweenableRotator.h"
#include "game/missions/IMissionInfo.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/GameFlowSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/UnitMotion.h"
#include "metagame/config/heroes/HeroBoxConfig.h"
#include "metagame/config/heroes/IHeroBoxConfiguration.h"
#include "metagame/core/MissionType.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/CharacterSignals.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"

#include <algorithm>

namespace rooftop {

void HeroBoxService::Initialize()
{
	_listeners.push_back(_signals.Subscribe<SceneLoadFinishedSignal>(
		[this](const SceneLoadFinishedSignal& signal) { TryPrePlace(signal.SceneName); }));
	HearOfMissions<CampaignMissionCompleteStartSignal>();
	HearOfMissions<SideMissionCompletedSignal>();
	HearOfMissions<CampCompletedSignal>();
	HearOfMissions<PortalMissionCompletedSignal>();
	_listeners.push_back(_signals.Subscribe<CharacterObtainedSignal>(
		[this](const CharacterObtainedSignal& signal) { DestroyBoxOf(signal.CharacterId); }));
}

// The mission signals are different types that all carry a MissionInfo, so one template serves
// them. ThrowAfter then sorts out which missions earn a box.
template<class Signal>
void HeroBoxService::HearOfMissions()
{
	_listeners.push_back(_signals.Subscribe<Signal>([this](const Signal& signal) { ThrowAfter(*signal.MissionInfo); }));
}

bool HeroBoxService::IsCharacterAvailableInHeroBox(const CharacterId& characterId) const
{
	return std::ranges::any_of(
		_configuration.GetAllInfo(), [&](const auto& box) { return box->CharacterId == characterId; });
}

Ref<IHeroBox> HeroBoxService::FindHeroBox(const CharacterId& characterId) const { return FindSpawned(characterId); }

// Get() would leave the skin and skills of a hero whom the player lacks in the saved game.
bool HeroBoxService::IsObtained(const CharacterId& hero) const
{
	return std::ranges::any_of(_heroes.GetObtained(),
		[&](const auto& obtained) { return obtained->Id() == hero && obtained->IsObtained(); });
}

// --- The box of a hero

// A box that was opened isn't found: it is back in its pool.
HeroLootBox* HeroBoxService::FindSpawned(const CharacterId& hero) const
{
	// Null has three causes: no entry, a reference whose box is gone, or a box that isn't running.
	// An entry alone therefore proves nothing.
	const auto box = _spawnedLootBoxes.find(hero);
	return box != _spawnedLootBoxes.end() && box->second && box->second->IsRunning() ? box->second.Get() : nullptr;
}

void HeroBoxService::Keep(const CharacterId& hero, Throwable& box)
{
	// Overwrites the hero's entry. Both callers release the old box first, or it would stay in the
	// scene where FindSpawned can't reach it.
	_spawnedLootBoxes[hero] = box.Object().Find<HeroLootBox>();
}

void HeroBoxService::Release(const CharacterId& hero)
{
	if (const HeroLootBox* box = FindSpawned(hero))
		box->Object().Find<Throwable>()->Release();
	// Erased even if no running box was found, which clears out stale entries.
	_spawnedLootBoxes.erase(hero);
}

void HeroBoxService::DestroyBoxOf(const CharacterId& hero)
{
	if (const HeroLootBox* box = FindSpawned(hero))
		box->Object().Destroy();
	_spawnedLootBoxes.erase(hero);
}

// --- Where it comes from

void HeroBoxService::TryPrePlace(std::string_view scene)
{
	for (const auto& info : _configuration.GetAllInfo())
	{
		// Comes before the checks, so that a box from the last scene goes even if this scene gets
		// none or the hero has been obtained since.
		Release(info->CharacterId);
		if (!std::ranges::count(info->ThrowablePrePlaceScene, SceneId(scene)) || IsObtained(info->CharacterId))
			continue;
		auto* box = PoolsManager::Instance()->RetrieveElement<Throwable>(info->ThrowableKeyId);
		if (!box)
			continue;
		box->Object().SetPosition(info->ThrowablePrePlacePosition);
		box->Object().Find<TweenableRotator>()->StartIdleAnim();
		Keep(info->CharacterId, *box);
	}
}

void HeroBoxService::ThrowAfter(const IMissionInfo& mission)
{
	using enum MissionType;
	// The type decides, whichever signal has told of the mission.
	if (mission.Type() != Fight && mission.Type() != BossFight && mission.Type() != DefendObject)
		return;
	const auto& boxes = _configuration.GetAllInfo();
	// Takes the first match in the configuration's order. If two heroes need levels 3 and 8 and
	// the player is at 5, the first one's box is thrown after each such mission until he is
	// obtained, and then none until level 8.
	const auto box = std::ranges::find_if(boxes, [this](const auto& info) {
		return info->CampaignPlusSideLevelRequired <= _levels.CurrentCampaignPlusSideLevel()
			&& !IsObtained(info->CharacterId);
	});
	// Throw uses the player without asking whether there is one, so this check has to stay before
	// it.
	if (box != boxes.end() && _players.Player())
		Throw(**box);
}

// On the ground where the camera looks, but before the next wall. At a roof's edge it is at the player's feet.
Vector3 HeroBoxService::PlaceBefore(const IUnit& player, float distance) const
{
	constexpr float Room = 1.5f; // for the box, which also jumps a little
	const IThirdPersonCamera* camera = _cameras.PlayerCamera();
	const Vector2 forward = camera ? camera->Forward() : Vector2();
	const Vector3 ahead(forward.x, 0, forward.y);
	const Vector3 feet = GroundBelow(player);
	const LayersConfig& layers = player.Movement().Settings();
	// The ray runs a metre above the feet and looks further than the box goes, by its room. With a
	// distance of 3 and a wall at 2, the box lands at 0.5; a wall nearer than 1.5 leaves it at the
	// feet.
	if (const auto wall =
			Physics::Current().CastRay({feet + Vector3::Up, ahead}, distance + Room, {layers.CollisionLayer, false}))
		distance = std::max(wall->Distance - Room, 0.0f);
	const Vector3 place = feet + ahead * distance;
	// Starts a metre above the place and ends a metre below it, so a deeper drop counts as no
	// ground.
	const auto ground = Physics::Current().CastRay({place + Vector3::Up, -Vector3::Up}, 2, {layers.WalkableLayer, false});
	return ground ? ground->Point : feet;
}

void HeroBoxService::Throw(const IHeroBoxInfo& info)
{
	Release(info.CharacterId);
	const IUnit& player = *_players.Player();
	auto* box = SpawnLootManager::Instance()->SpawnThrowable<Throwable>(info.ThrowableKeyId,
		PlaceBefore(player, info.PlayerForwardOffset),
		[&](SceneObject& object) { object.SetRotation(Quaternion::Look(player.Body().Forward())); });
	// Without a box there is nothing to keep, and no drop is reported.
	if (!box)
		return;
	Keep(info.CharacterId, *box);
	_analytics.HeroBoxDropped();
}

} // namespace rooftop
