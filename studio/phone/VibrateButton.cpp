#include "studio/phone/VibrateButton.h"

#include "studio/phone/HapticPlayback.h"

namespace rooftop {

DESCRIBE_DERIVED(VibrateButton, Component)

void VibrateButton::Play() { HapticPlayback::Play(VibrateType::Pop); }

} // namespace rooftop
