/*
 * Blends camera settings and picks those that suit the shape of a screen. GetOffsetSettings looks
 * for the two entries of Resolutions around the asked aspect and passes them to the Lerp for
 * offsets, which blends them field by field. Check only ever widens the soft zone; the dead zone
 * stays as it was set.
 */
#include "game/camera/sideview/CameraFollowSettings.h"

#include "base/maths/Maths.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(CameraFollowSettings, ScreenX, ScreenY, DeadZoneWidth, DeadZoneHeight, SoftZoneWidth, SoftZoneHeight)
DESCRIBE(CameraOffsetSettings, Depth, HeightOffset, ViewAngle, VerticalBorders)
DESCRIBE(ResolutionContainer, Aspect, Settings)
DESCRIBE(ScreenResolutionSettings, Resolutions)

void CameraFollowSettings::Check()
{
	SoftZoneWidth = std::max(SoftZoneWidth, DeadZoneWidth);
	SoftZoneHeight = std::max(SoftZoneHeight, DeadZoneHeight);
}

CameraFollowSettings Lerp(const CameraFollowSettings& from, const CameraFollowSettings& to, float part)
{
	return {
		.ScreenX = Lerp(from.ScreenX, to.ScreenX, part),
		.ScreenY = Lerp(from.ScreenY, to.ScreenY, part),
		.DeadZoneWidth = Lerp(from.DeadZoneWidth, to.DeadZoneWidth, part),
		.DeadZoneHeight = Lerp(from.DeadZoneHeight, to.DeadZoneHeight, part),
		.SoftZoneWidth = Lerp(from.SoftZoneWidth, to.SoftZoneWidth, part),
		.SoftZoneHeight = Lerp(from.SoftZoneHeight, to.SoftZoneHeight, part),
	};
}

CameraOffsetSettings Lerp(const CameraOffsetSettings& from, const CameraOffsetSettings& to, float part)
{
	return {
		.Depth = Lerp(from.Depth, to.Depth, part),
		.HeightOffset = Lerp(from.HeightOffset, to.HeightOffset, part),
		.ViewAngle = Lerp(from.ViewAngle, to.ViewAngle, part),
		.VerticalBorders = Lerp(from.VerticalBorders, to.VerticalBorders, part),
	};
}

CameraOffsetSettings ScreenResolutionSettings::GetOffsetSettings(float aspectRatio) const
{
	if (Resolutions.IsEmpty())
		return {};
	// Sorts a copy: the method is const, and the entries may stand in any order.
	List<ResolutionContainer> sorted = Resolutions;
	std::ranges::stable_sort(sorted, {}, &ResolutionContainer::Aspect);
	// The first entry that is not below the asked aspect. With entries at 1.5 and 2, asking for
	// 1.75 makes 2 the upper and 1.5 the lower one, and the part is 0.25 / 0.5 = 0.5.
	const auto* upper = std::ranges::lower_bound(sorted, aspectRatio, {}, &ResolutionContainer::Aspect);
	if (upper == sorted.end())
		--upper;
	// A screen narrower than the first entry has nothing below it, so both ends are that entry.
	const auto* lower = upper == sorted.begin() ? upper : upper - 1;
	// 0 when both ends are one entry or share an aspect; the test below then avoids dividing by it
	// and takes the lower settings.
	const float width = upper->Aspect - lower->Aspect;
	return Lerp(lower->Settings, upper->Settings, width > 0 ? (aspectRatio - lower->Aspect) / width : 0);
}

} // namespace rooftop
