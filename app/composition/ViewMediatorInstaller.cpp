#include "app/composition/ViewMediatorInstaller.h"

#include "studio/TechFunnelLogger.h"

namespace rooftop {

void ViewMediatorInstaller::InstallBindings(Container&)
{
	TechFunnelLogger::WriteEvent("ViewMediatorInstaller.Begin");
	TechFunnelLogger::WriteEvent("ViewMediatorInstaller.End");
}

} // namespace rooftop
