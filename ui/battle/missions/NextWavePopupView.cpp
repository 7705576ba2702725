#include "ui/battle/missions/NextWavePopupViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

// Shows nothing of its own.
class NextWavePopupView : public View<NextWavePopupView, NextWavePopupViewModel>
{
};

DESCRIBE_DERIVED(NextWavePopupView, ViewBase)

} // namespace rooftop
