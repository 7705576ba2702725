#pragma once

namespace rooftop {

class IConfigProviderService;

// What the studio is told of the players.
class Analytics
{
public:
	explicit Analytics(const IConfigProviderService& configs) : _configs(configs) {}

	void ControlGroup(); // at every start

private:
	const IConfigProviderService& _configs;
};

} // namespace rooftop
