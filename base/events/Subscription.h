#pragma once

#include <cstdint>
#include <utility>

namespace rooftop {

class Listeners;
class Referable;

// Keeps a listener listening: it ends when this is destroyed, so that a member ends with its owner. It may
// outlive what it listens to.
class [[nodiscard]] Subscription
{
public:
	Subscription() = default;
	Subscription(Listeners& listeners, std::uint64_t number);
	Subscription(Subscription&& other) noexcept
		: _listeners(std::exchange(other._listeners, nullptr)), _number(other._number) {}
	Subscription& operator=(Subscription&& other) noexcept; // ends the former one
	~Subscription() { End(); }

	void End();

	// Leaves the subscription to a thing and ends as soon as that is gone: `cash.Subscribe(show).EndWith(Object());`.
	void EndWith(const Referable& thing) &&;

private:
	Listeners* _listeners = nullptr;
	std::uint64_t _number = 0;
};

} // namespace rooftop
