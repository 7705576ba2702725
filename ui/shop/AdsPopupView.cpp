/*
 * Lists the close button as the described member of the ad frame.
 */
#include "ui/shop/AdsPopupView.h"

namespace rooftop {

DESCRIBE_DERIVED(AdsPopupView, ViewBase, CloseButton)

} // namespace rooftop
