#pragma once

#include "base/ids/SpriteAssetId.h"
#include "base/maths/Vector2.h"
#include "base/records/Describe.h"

namespace rooftop {

// What this build of the game shows while it starts. Offsets move things from where the template has them.
struct BuildSpritesConfig
{
	SpriteAssetId LoadingScreen;
	SpriteAssetId LogoImage;
	SpriteAssetId AdditionalLogoImage;
	Vector2 LogoOffset;
	Vector2 ProgressBarOffset;
	Vector2 AdditionalLogoOffset;
	Vector2 AdditionalLogoSize;

	DESCRIBED(BuildSpritesConfig)
};

} // namespace rooftop
