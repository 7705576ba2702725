#include "app/composition/ViewMediatorInstaller.h"

#include "app/windows/InputPopupViewMediator.h"
#include "base/container/Container.h"
#include "studio/TechFunnelLogger.h"

namespace rooftop {

void ViewMediatorInstaller::InstallBindings(Container& container)
{
	TechFunnelLogger::WriteEvent("ViewMediatorInstaller.Begin");
	container.Bind<InputPopupViewMediator>().As<ITick>().Single().NonLazy();
	TechFunnelLogger::WriteEvent("ViewMediatorInstaller.End");
}

} // namespace rooftop
