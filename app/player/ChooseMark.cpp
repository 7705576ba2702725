#include "app/player/ChooseMark.h"

#include "game/camera/IBeaconService.h"
#include "game/missions/IndicatorType.h"

#include <algorithm>

namespace rooftop {

static bool IsBesideTheStory(IndicatorType type)
{
	switch (type)
	{
	case IndicatorType::Encounter:
	case IndicatorType::DazuCamp:
	case IndicatorType::Portal:
	case IndicatorType::AcceptedPortal:
	case IndicatorType::HeroBox:
	case IndicatorType::InteractableObject:
	case IndicatorType::ValentineDay: return true;
	default: return false;
	}
}

// They open to whoever presses a button, and lead far away from the story.
static bool IsArena(IndicatorType type)
{
	return type == IndicatorType::RuvedBase || type == IndicatorType::SnowBase || type == IndicatorType::SkomorohBase;
}

std::optional<Vector3> ChooseMark(const IBeaconService& beacons, const Vector3& place)
{
	constexpr float OnTheWay = 40;
	std::vector<BeaconPlace> marks = beacons.Places();
	std::erase_if(marks, [&](const BeaconPlace& mark) {
		return IsArena(mark.Type) || (IsBesideTheStory(mark.Type) && Distance(mark.Position, place) > OnTheWay);
	});
	if (marks.empty())
		return std::nullopt;
	return std::ranges::min_element(marks, {}, [&](const BeaconPlace& mark) { return Distance(mark.Position, place); })
		->Position;
}

} // namespace rooftop
