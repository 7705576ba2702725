/*
 * Moves a value between memory and the preferences. The overloads of `Read` and `Write` choose the
 * store and format by the value's type. `Init` reads the entry once, and the other methods either
 * call it or mark the value as read.
 */
#include "studio/preferences/StorageData.h"

#include "engine/preferences/Preferences.h"

namespace rooftop {

namespace {

PreferenceEntries& Plain() { return Preferences::Current().Plain; }
PreferenceEntries& Encrypted() { return Preferences::Current().Encrypted; }

bool Read(const std::string& key, bool missing) { return Plain().GetBool(key, missing); }
int Read(const std::string& key, int missing) { return Encrypted().GetInt(key, missing); }
float Read(const std::string& key, float missing) { return Encrypted().GetFloat(key, missing); }
DateTime Read(const std::string& key, DateTime missing) { return Encrypted().GetDateTime(key, missing); }
std::string Read(const std::string& key, const std::string& missing) { return Encrypted().GetText(key, missing); }

// Each type must be written to the store that its `Read` uses, or the saved value wouldn't be
// found.
void Write(const std::string& key, bool value) { Plain().SetBool(key, value); }
void Write(const std::string& key, int value) { Encrypted().SetInt(key, value); }
void Write(const std::string& key, float value) { Encrypted().SetFloat(key, value); }
void Write(const std::string& key, DateTime value) { Encrypted().SetDateTime(key, value); }
void Write(const std::string& key, const std::string& value) { Encrypted().SetText(key, value); }

} // namespace

template<class T>
void StorageData<T>::Init()
{
	// Until now `_value` holds the default, which therefore serves as the answer for a missing
	// entry.
	if (!std::exchange(_isInited, true))
		_value = Read(_dataKey, _value);
}

template<class T>
T StorageData<T>::Value()
{
	Init();
	// Getters change this copy, so their answer is never saved.
	T value = _value;
	_getter.Raise(value);
	return value;
}

template<class T>
void StorageData<T>::SetValue(T value)
{
	// Without this, a later `Init` would replace the new value with the stored one.
	_isInited = true;
	_value = std::move(value);
	_setter.Raise(_value);
	_setValue.Raise();
	if (_autoSave)
		Save();
}

template<class T>
void StorageData<T>::Save()
{
	// Saving before the first use would otherwise overwrite the entry with the default.
	Init();
	Write(_dataKey, _value);
}

// The method bodies are only in this file, so a further type needs a line here and its own `Read`
// and `Write`.
template class StorageData<bool>;
template class StorageData<int>;
template class StorageData<float>;
template class StorageData<std::string>;
template class StorageData<DateTime>;

} // namespace rooftop
