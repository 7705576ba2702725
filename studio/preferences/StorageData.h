#pragma once

#include "base/events/Event.h"
#include "base/time/DateTime.h"

#include <string>

namespace rooftop {

// One value that outlives the run, kept under a key of the preferences. It is read on first use and never
// again, so what others write under the same key after that isn't noticed.
template<class T>
class StorageData
{
public:
	// The value, or what a getter answers in its place: the last getter, if there are several.
	T Value();

	// Tells all listeners and saves the value, even if it is the same as before.
	void SetValue(T value);

	// Only needed for a value that doesn't save itself.
	void Save();

	// While a getter is registered, its answer hides the value, which stays as it is.
	template<class Getter>
	Subscription RegisterGetter(Getter getter)
	{
		return _getter.Subscribe([getter](T& answer) { answer = getter(); });
	}

	// Hears every new value. All setters hear the current one at once.
	template<class Setter>
	Subscription RegisterSetter(Setter setter)
	{
		Subscription subscription = _setter.Subscribe(std::move(setter));
		_setter.Raise(Value());
		return subscription;
	}

	// Hears of every change, after the setters. All listeners hear of it at once.
	template<class Listener>
	Subscription RegisterSetValueCallback(Listener listener)
	{
		Subscription subscription = _setValue.Subscribe(std::move(listener));
		_setValue.Raise();
		return subscription;
	}

protected:
	StorageData(std::string key, bool autoSave, T defaultValue)
		: _value(std::move(defaultValue)), _dataKey(std::move(key)), _autoSave(autoSave) {}

	void Init();

private:
	T _value; // the default value until the entry is read
	std::string _dataKey;
	bool _autoSave;
	bool _isInited = false;
	Event<T&> _getter;
	Event<T> _setter;
	Event<> _setValue;
};

extern template class StorageData<bool>;
extern template class StorageData<int>;
extern template class StorageData<float>;
extern template class StorageData<std::string>;
extern template class StorageData<DateTime>;

// Stands in the preferences as 1 or 0 without encryption. The other types are encrypted.
class BoolStorageData : public StorageData<bool>
{
public:
	explicit BoolStorageData(std::string key, bool autoSave = true, bool defaultValue = false)
		: StorageData(std::move(key), autoSave, defaultValue) {}
};

class IntStorageData : public StorageData<int>
{
public:
	IntStorageData(std::string key, int defaultValue, bool autoSave)
		: StorageData(std::move(key), autoSave, defaultValue) {}
};

class FloatStorageData : public StorageData<float>
{
public:
	explicit FloatStorageData(std::string key, bool autoSave = true) : StorageData(std::move(key), autoSave, 0) {}
};

class StringStorageData : public StorageData<std::string>
{
public:
	// Reads the value at once.
	explicit StringStorageData(std::string key) : StringStorageData(std::move(key), true) { Init(); }

	StringStorageData(std::string key, bool autoSave, std::string defaultData = {})
		: StorageData(std::move(key), autoSave, std::move(defaultData)) {}
};

class DateTimeStorageData : public StorageData<DateTime>
{
public:
	explicit DateTimeStorageData(std::string key, bool autoSave = true)
		: StorageData(std::move(key), autoSave, DateTime()) {}
};

} // namespace rooftop
