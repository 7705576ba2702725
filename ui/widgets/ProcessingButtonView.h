#pragma once

#include "ui/core/View.h"
#include "ui/widgets/ProcessingButtonViewModel.h"

namespace rooftop {

class ProcessingButtonView : public View<ProcessingButtonView, ProcessingButtonViewModel>
{
public:
	Ref<rooftop::Button> Button; // may be missing
	Ref<SceneObject> ButtonContentRoot;
	Ref<SceneObject> ProcessingRoot;

	void SetIsProcessing(bool isProcessing);

	// When the button is shown again, it isn't busy until it is told so anew.
	void WhenDisabled() override { SetIsProcessing(false); }

	DESCRIBED(ProcessingButtonView)

protected:
	void OnBind() override;
};

} // namespace rooftop
