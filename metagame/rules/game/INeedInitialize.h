#pragma once

namespace rooftop {

// For services that begin their work once the game is read or created. `IInitialize` is called before that.
class INeedInitialize
{
public:
	virtual ~INeedInitialize() = default;

	virtual void Initialize() = 0;
};

} // namespace rooftop
