/*
 * Registers the records of a district's progression: how a unit stands at a level, how the screen
 * looks, and the progression that owns both. The type derived from ProgressionConfig lists just
 * what it adds, as the base is described with its own members elsewhere.
 */
#include "metagame/config/progress/DistrictProgressionConfig.h"

namespace rooftop {

// A member that is added to one of these types has to be named here too, or the description won't
// know it.
DESCRIBE(IProgressionUnitStandVisualInfo, Level, CameraOffset, PlayerRotation, CameraFOV)
DESCRIBE(ProgressionUnitStandConfig, PrefabId, RenderTextureSize, UnitStandVisualConfig)
DESCRIBE(DistrictProgressionViewConfig, BgSpriteId, LevelSpriteId, ButtonIconSpriteId, ButtonGlowSpriteId,
	SliderBgSpriteId, SliderBarBgSpriteId, SliderBgFirstColor, SliderBgSecondColor, SliderFillSpriteId,
	SliderFillFirstColor, SliderFillSecondColor, CountersBgSpriteId, CountersDecorSpriteId,
	DefaultRewardBgSpriteId, DefaultRewardBorderSpriteId, DefaultDisableRewardBgSpriteId,
	HighlightRewardBgSpriteId, HighlightRewardBorderSpriteId, HighlightDisableRewardBgSpriteId,
	ActiveRewardBgSpriteId, ActiveRewardBorderSpriteId, ActiveRewardGlowSpriteId, LockSpriteId,
	ExperienceBgSpriteId, LevelUpTitle)
DESCRIBE_DERIVED(DistrictProgressionConfig, ProgressionConfig, DistrictId, UnitStandConfig, ViewConfig)

} // namespace rooftop
