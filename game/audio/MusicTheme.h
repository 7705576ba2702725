/*
 * Lists the music themes, each of which needs a clip in MainThemesSettings.
 */
#pragma once

#include "base/records/Describe.h"

namespace rooftop {

enum class MusicTheme
{
	Default = 0,
	Fight = 1,
};
ENUM(MusicTheme, Default, Fight)

} // namespace rooftop
