/*
 * Sorts the marks by type into story, arenas and things beside the story, drops those that don't
 * suit the player's mood, and returns the nearest of the rest. No mark left means no result.
 */
#include "app/player/ChooseMark.h"

#include "app/player/PlayerMood.h"
#include "game/camera/IBeaconService.h"
#include "game/missions/IndicatorType.h"

#include <algorithm>

namespace rooftop {

static bool IsBesideTheStory(IndicatorType type)
{
	switch (type)
	{
		case IndicatorType::ChestLootBox:
		case IndicatorType::Encounter:
		case IndicatorType::DazuCamp:
		case IndicatorType::Portal:
		case IndicatorType::AcceptedPortal:
		case IndicatorType::HeroBox:
		case IndicatorType::InteractableObject:
		case IndicatorType::SkomorohBase:
		case IndicatorType::ValentineDay: return true;
		default: return false;
	}
}

// Arenas open to whoever presses a button, and lead far away from the story.
static bool IsArena(IndicatorType type)
{
	return type == IndicatorType::RuvedBase || type == IndicatorType::SnowBase;
}

std::optional<Vector3> ChooseMark(const IBeaconService& beacons, const Vector3& place, const PlayerMood& mood)
{
	constexpr float OnTheWay = 40;
	const auto isBoring = [&](const Vector3& mark) {
		// Marks less than 1 apart count as the same place, so a small shift doesn't make a boring
		// one new.
		return std::ranges::any_of(mood.Boring, [&](const Vector3& known) { return Distance(known, mark) < 1; });
	};
	std::vector<BeaconPlace> marks = beacons.Places();
	if (mood.IsExploring)
		for (const Vector3& box : mood.Boxes)
			marks.push_back({IndicatorType::ChestLootBox, box});
	std::erase_if(marks, [&](const BeaconPlace& mark) {
		if (IsArena(mark.Type))
			return !mood.IsExploring || isBoring(mark.Position);
		// Unless he explores, a chest 50 away is dropped and one 30 away stays if it isn't boring.
		// Story marks stay at any distance.
		const bool isFar = !mood.IsExploring && Distance(mark.Position, place) > OnTheWay;
		return IsBesideTheStory(mark.Type) && (isFar || isBoring(mark.Position));
	});
	const auto isStory = [](const BeaconPlace& mark) { return !IsArena(mark.Type) && !IsBesideTheStory(mark.Type); };
	// Story marks go only if something else is left. Without this check a list of nothing but
	// story would end up empty.
	if (mood.IsExploring && !std::ranges::all_of(marks, isStory))
		std::erase_if(marks, isStory);
	if (marks.empty())
		return std::nullopt;
	return std::ranges::min_element(marks, {}, [&](const BeaconPlace& mark) { return Distance(mark.Position, place); })
		->Position;
}

} // namespace rooftop
