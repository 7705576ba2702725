/*
 * Swaps a button's usual content for its busy display and connects the button to its view model
 * when bound.
 */
#include "ui/widgets/ProcessingButtonView.h"

#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(ProcessingButtonView, ViewBase, (Button, Optional), ButtonContentRoot, ProcessingRoot)

void ProcessingButtonView::SetIsProcessing(bool isProcessing)
{
	ProcessingRoot->SetActive(isProcessing);
	ButtonContentRoot->SetActive(!isProcessing);
}

void ProcessingButtonView::OnBind()
{
	ViewModel()->ViewTransform.Set(Object());
	// Without a button the view still shows its state.
	if (Button)
		OnClick(*Button, ViewModel()->Click);
}

} // namespace rooftop
