#include "engine/audio/AudioClip.h"

namespace rooftop {

DESCRIBE(AudioClip, Length)

} // namespace rooftop
