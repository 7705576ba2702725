/*
 * Places the player's unit for a mission, either at the entry point the mission gives or on a web
 * near its start. MoveToClosestMissionPoint and Tick both go through MoveToMission, which tries
 * the entry point first and falls back to a web; TryToMoveToSpawnPoint has no such fallback and
 * reports false instead. Nothing is cached: the player and the mission are looked up anew on each
 * call, since either may change in between.
 */
#include "game/flow/player/PlayerRepositioningService.h"

#include "base/maths/Quaternion.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/PlayerEntryPoint.h"
#include "game/missions/SpawnPointId.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IWebHandle.h"
#include "game/skills/IWebHandlesProvider.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitMotion.h"
#include "game/units/UnitSkin.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

namespace {

// The hero takes the highest of the webs that are so near to the mission.
constexpr float SpawnHeightRadius = 30;

} // namespace

// Also false when there is no player or no entry point to go to, so a caller can't tell "near"
// from "nowhere to go".
bool PlayerRepositioningService::IsFarFromSpawnPoint() const
{
	constexpr float Far = 3; // metres
	const IUnit* player = _players.Player();
	const Ref<PlayerEntryPoint> entry = SpawnPoint();
	return player && entry && Distance(player->Body().Position(), entry->Object().Position()) > Far;
}

Flow<bool> PlayerRepositioningService::TryToMoveToSpawnPoint()
{
	IUnit* player = _players.Player();
	if (!player)
		co_return false;
	const Ref<PlayerEntryPoint> entry = SpawnPoint();
	if (entry && !entry->IsOnPillar)
		PutOnFeet(*player, player->Body().Position()); // he may have perched somewhere when the last mission ended
	else
		player->CombatManager().InterruptAll();
	player->Body().MoveAnimatorToBody();
	co_return TryMoveToEntryPoint(*player);
}

Flow<> PlayerRepositioningService::MoveToClosestMissionPoint()
{
	if (IUnit* player = _players.Player())
		MoveToMission(*player);
	// A cutscene may give the player another unit meanwhile.
	co_await UpdatesUntil([this] { return !_players.Player() || _players.Player()->State().IsOnGround(); });
}

void PlayerRepositioningService::Tick()
{
	constexpr float BelowEverything = -50;
	IUnit* player = _players.Player();
	// At a height of -49 he is left alone; at -50 or lower he is fetched back.
	if (!player || player->Body().Position().y > BelowEverything)
		return;
	player->CombatManager().InterruptAll();
	// Otherwise he would arrive with the speed of his fall.
	player->Body().SetVelocity(Vector3::Zero);
	MoveToMission(*player);
}

// The web path marks him as OnPillar itself, while an entry point decides that by its own flag.
void PlayerRepositioningService::MoveToMission(IUnit& player) const
{
	if (TryMoveToEntryPoint(player))
		return;
	MoveToWeb(player);
	player.State().Attributes().TryApply(UnitAttribute::OnPillar);
}

Ref<PlayerEntryPoint> PlayerRepositioningService::SpawnPoint() const
{
	std::shared_ptr<const IMissionInfo> mission = _mission.CurrentMissionInfo();
	// The arena is asked only when there is no current mission. A mission whose entry point
	// doesn't want the player moved gives null and does not fall through to the arena.
	if (!mission)
		mission = _arena.CurrentMissionInfo();
	const Ref<PlayerEntryPoint> entry = mission ? mission->PlayerEntryPoint() : Ref<PlayerEntryPoint>();
	return entry && entry->MovePlayerToSpawnPoint ? entry : Ref<PlayerEntryPoint>();
}

bool PlayerRepositioningService::TryMoveToEntryPoint(IUnit& player) const
{
	const Ref<PlayerEntryPoint> entry = SpawnPoint();
	if (!entry)
		return false;
	player.Body().Transform().SetPosition(entry->Object().Position());
	player.Body().Transform().SetRotation(entry->Object().Rotation());
	// The entry point's rotation goes to the body; a turn left on the skin would be added to it
	// and he would face elsewhere.
	if (SceneObject* skin = player.Skin().Transform())
		skin->SetLocalRotation(Quaternion::Identity);
	if (entry->IsOnPillar)
		player.State().Attributes().TryApply(UnitAttribute::OnPillar);
	return true;
}

void PlayerRepositioningService::MoveToWeb(IUnit& player) const
{
	// Read once, because without a mission the point is random and a second call could give
	// another one.
	const Vector3 mission = MissionPoint().Position();
	const IWebHandle* nearest = nullptr;
	const IWebHandle* highest = nullptr;
	for (const Ref<IWebHandle>& web : _webs.All())
	{
		if (!web || !web->IsFixed() || web->Type() != WebHandleType::Environment) // cars drive off
			continue;
		const float distance = Distance(web->Position(), mission);
		if (!nearest || distance < Distance(nearest->Position(), mission))
			nearest = web.Get();
		// With webs at distance 10 and height 20, distance 25 and height 60, and distance 40 and
		// height 90, the second wins: the third is higher but beyond the radius. If none is within
		// it, the nearest web is taken.
		if (distance <= SpawnHeightRadius && (!highest || web->Position().y > highest->Position().y))
			highest = web.Get();
	}
	const IWebHandle* web = highest ? highest : nearest;
	const Vector3 place = web ? web->Position() : Vector3::Zero;
	Vector3 way = mission - place;
	// Only the level part of the direction counts, so he isn't tilted down towards the mission
	// from a high web.
	way.y = 0;
	player.Body().Transform().SetPosition(place);
	player.Body().Transform().SetRotation(Quaternion::Look(way.Normalized()));
	player.SetActive(true);
}

ISpawnPoint& PlayerRepositioningService::MissionPoint() const
{
	const std::shared_ptr<const IMissionInfo> mission = _mission.CurrentMissionInfo();
	return mission ? _points.Get(mission->MissionStartPoint()) : _points.GetRandom();
}

} // namespace rooftop
