#pragma once

namespace rooftop {

// What the container calls of a service that it keeps, always in order of binding.

// Called once, when all services that have hooks are built.
class IInitialize
{
public:
	virtual ~IInitialize() = default;
	virtual void Initialize() = 0;
};

// Every frame.
class ITick
{
public:
	virtual ~ITick() = default;
	virtual void Tick() = 0;
};

// Every frame, after all that moves has moved.
class ILateTick
{
public:
	virtual ~ILateTick() = default;
	virtual void LateTick() = 0;
};

// Every physics step.
class IFixedTick
{
public:
	virtual ~IFixedTick() = default;
	virtual void FixedTick() = 0;
};

// Once, before the first service is destroyed.
class IDisposable
{
public:
	virtual ~IDisposable() = default;
	virtual void Dispose() = 0;
};

} // namespace rooftop
