#pragma once

#include "base/events/Event.h"
#include "base/records/Describe.h"

#include <utility>

namespace rooftop {

// A value that others can watch. A new listener is told the current value at once, then every value that
// differs from the one before. When a listener sets the property again, the newest value reaches everybody
// and the older round ends. Hand it out as `const Property<T>&` to be read and watched only. Copying it, and
// a record that holds it, copies the value; listeners stay with the property that they watch.
template<class T>
class Property
{
public:
	Property() = default;
	Property(T value) : _value(std::move(value)) {}
	Property(const Property& other) : _value(other._value) {}
	Property& operator=(const Property& other)
	{
		Set(other._value);
		return *this;
	}

	const T& Value() const { return _value; }

	void Set(T value)
	{
		if (!(value == _value))
			SetAndTell(std::move(value));
	}

	// Tells the value even if it hasn't changed.
	void SetAndTell(T value)
	{
		_value = value;
		_told.RaiseAnew(value);
	}

	template<class Handler>
	Subscription Subscribe(Handler handler) const
	{
		Subscription subscription = _told.Subscribe(std::move(handler));
		_told.RaiseForNewest(T(_value));
		return subscription;
	}

private:
	friend struct ValueDescription<Property<T>>;

	T _value{};
	Event<T> _told; // raised with a copy, since a handler may set or destroy the property
};

// In documents an observable value is the value itself. Reading fills it without telling anyone.
template<class T>
struct ValueDescription<Property<T>>
{
	static constexpr OptionalForm Form{
		[](const void* property) -> const void* { return &static_cast<const Property<T>*>(property)->_value; },
		[](void* property) -> void* { return &(static_cast<Property<T>*>(property)->_value = T()); }};
	static constexpr Description Info = [] {
		Description description = DescribeValue<Property<T>>("property", Shape::Optional);
		description.Element = DescriptionOf<T>();
		description.Optional = &Form;
		return description;
	}();
};

} // namespace rooftop
