#pragma once

namespace rooftop {

// Keeps something of the loaded scene, and lets go of it before another one comes. Tenants leave before the missions do, in the
// order in which they are bound:
//
//     container.Bind<SuitcasesService>().As<ISuitcasesService, ISceneTenant>().Single();
class ISceneTenant
{
public:
	virtual ~ISceneTenant() = default;

	virtual void LeaveScene() = 0;
};

} // namespace rooftop
