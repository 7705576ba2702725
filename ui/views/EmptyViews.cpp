#include "ui/battle/CashIncomeViewModel.h"
#include "ui/battle/EmptyScreenViewModel.h"
#include "ui/core/View.h"

// Panels without parts for view models that show nothing yet. Without them windows can't start, nor can the
// battle screen open.

namespace rooftop {

template<class Model>
class EmptyView : public View<EmptyView<Model>, Model>
{
};

#define EMPTY_VIEW(Name, Model) \
	using Name = EmptyView<Model>; \
	DESCRIBE_DERIVED(Name, ViewBase)

EMPTY_VIEW(CashIncomeView, CashIncomeViewModel)
EMPTY_VIEW(EmptyScreenView, EmptyScreenViewModel)

} // namespace rooftop
