#pragma once

#include "ui/battle/squad/RespawnViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class ProcessingButtonView;

// What the window shows for one option.
struct RespawnOptionContainer
{
	RespawnButtonOption Option = RespawnButtonOption::Restart;
	List<Ref<SceneObject>> ActiveElements; // may belong to other options too

	DESCRIBED(RespawnOptionContainer)
};

class RespawnView : public View<RespawnView, RespawnViewModel>
{
public:
	Ref<ProcessingButtonView> WatchAdProcessingButton;
	List<Ref<Button>> RetryButtons;
	List<RespawnOptionContainer> Options;

	void SetOptionButtonType(RespawnButtonOption option);

	DESCRIBED(RespawnView)

protected:
	void OnBind() override;
};

} // namespace rooftop
