#include "engine/phone/HapticClip.h"

namespace rooftop {

DESCRIBE(HapticClip, Name)

} // namespace rooftop
