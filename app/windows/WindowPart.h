#pragma once

#include "app/windows/WindowMediator.h"

namespace rooftop {

// Fills a part of a window and does what its buttons ask for, while the window shows. The window's own mediator knows
// nothing of it: one more part is a line in the installer, behind that mediator.
template<class Model>
class WindowPart : public WindowMediator<Model>
{
protected:
	explicit WindowPart(IWindowModelsFactory& windows) : WindowMediator<Model>(windows) {}

private:
	void Answer(const CompleteAction&) final {} // the view shows already
};

} // namespace rooftop
