/*
 * Describes the seven fields of the config, spelled as in the struct.
 */
#include "ui/popups/BuildSpritesConfig.h"

namespace rooftop {

DESCRIBE(BuildSpritesConfig, LoadingScreen, LogoImage, AdditionalLogoImage, LogoOffset, ProgressBarOffset,
	AdditionalLogoOffset, AdditionalLogoSize)

} // namespace rooftop
