/*
 * Defines each kind of metric as a plain struct and joins them in one variant, so that one signal
 * and one consumer interface can carry them all. The structs compare by value, field by field. A
 * consumer picks its kind with `std::get_if`, which gives null for the others, so a kind added to
 * the variant doesn't disturb those that don't ask for it.
 */
#pragma once

#include "base/ids/ArenaId.h"
#include "base/ids/CharacterSkinId.h"
#include "base/ids/DistrictId.h"
#include "metagame/core/LootBoxType.h"
#include "metagame/core/MissionFamily.h"
#include "metagame/core/MissionType.h"

#include <variant>

namespace rooftop {

// The facts of play that count towards skins, districts and the battle pass. A district may be missing.

struct CompleteMissionMetric
{
	// The type is written with its namespace because the field has the same name and hides it
	// inside the struct.
	rooftop::MissionFamily MissionFamily = rooftop::MissionFamily::Debug;
	rooftop::MissionType MissionType = rooftop::MissionType::Fight;
	bool HasRewardScreen = false;
	rooftop::DistrictId DistrictId;

	friend bool operator==(const CompleteMissionMetric&, const CompleteMissionMetric&) = default;

	DESCRIBED(CompleteMissionMetric)
};

struct KillEnemyMetric
{
	rooftop::DistrictId DistrictId;

	friend bool operator==(const KillEnemyMetric&, const KillEnemyMetric&) = default;

	DESCRIBED(KillEnemyMetric)
};

struct OpenLootBoxMetric
{
	rooftop::LootBoxType LootBoxType = rooftop::LootBoxType::Chest;
	rooftop::DistrictId DistrictId;

	friend bool operator==(const OpenLootBoxMetric&, const OpenLootBoxMetric&) = default;

	DESCRIBED(OpenLootBoxMetric)
};

struct CompleteArenaMetric
{
	rooftop::ArenaId ArenaId;

	friend bool operator==(const CompleteArenaMetric&, const CompleteArenaMetric&) = default;

	DESCRIBED(CompleteArenaMetric)
};

struct CharacterSkinProgressionRewardCollectedMetric
{
	rooftop::CharacterSkinId CharacterSkinId;

	friend bool operator==(const CharacterSkinProgressionRewardCollectedMetric&,
		const CharacterSkinProgressionRewardCollectedMetric&) = default;

	DESCRIBED(CharacterSkinProgressionRewardCollectedMetric)
};

// Whoever counts one kind asks for it: `if (auto* kill = std::get_if<KillEnemyMetric>(&metric))`.
using IGameMetric = std::variant<CompleteMissionMetric, KillEnemyMetric, OpenLootBoxMetric, CompleteArenaMetric,
	CharacterSkinProgressionRewardCollectedMetric>;

} // namespace rooftop
