#include "ui/battle/EmptyScreenViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

// Shows nothing, over the whole screen.
class EmptyScreenView : public View<EmptyScreenView, EmptyScreenViewModel>
{
};

DESCRIBE_DERIVED(EmptyScreenView, ViewBase)

} // namespace rooftop
