#pragma once

#include "base/maths/Vector2.h"
#include "base/records/Describe.h"

namespace rooftop {

// Where the view from the side keeps what it follows: still in the dead zone, drifting in the soft zone around it. All
// are parts of the screen.
struct CameraFollowSettings
{
	float ScreenX = 0.5f;
	float ScreenY = 0.5f;
	float DeadZoneWidth = 0;
	float DeadZoneHeight = 0;
	float SoftZoneWidth = 0;
	float SoftZoneHeight = 0;

	void Check(); // a soft zone is never smaller than its dead zone

	DESCRIBED(CameraFollowSettings)
};

CameraFollowSettings Lerp(const CameraFollowSettings& from, const CameraFollowSettings& to, float part);

// From where the view from the side looks.
struct CameraOffsetSettings
{
	float Depth = 10; // how far from what it follows, or its place if it doesn't follow in depth
	float HeightOffset = -2;
	float ViewAngle = -6;    // below 0 it looks down: by twice the angle whose tangent is a 180th of this
	Vector2 VerticalBorders; // heights of the world, below and above which nothing is shown

	DESCRIBED(CameraOffsetSettings)
};

CameraOffsetSettings Lerp(const CameraOffsetSettings& from, const CameraOffsetSettings& to, float part);

struct ResolutionContainer
{
	float Aspect = 0; // the screen's width in heights
	CameraOffsetSettings Settings;

	DESCRIBED(ResolutionContainer)
};

struct ScreenResolutionSettings
{
	List<ResolutionContainer> Resolutions = Empty;

	// For screens in between something in between.
	CameraOffsetSettings GetOffsetSettings(float aspectRatio) const;

	DESCRIBED(ScreenResolutionSettings)
};

} // namespace rooftop
