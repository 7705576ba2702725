#pragma once

#include <stdexcept>
#include <string>
#include <string_view>

namespace rooftop {

// The kinds of failure that callers tell apart. `what()` is the exact message, without decoration.
class Exception : public std::runtime_error
{
public:
	using std::runtime_error::runtime_error;
};

// A wrong argument, with its name (empty where the caller has none).
class ArgumentException : public Exception
{
public:
	ArgumentException(const std::string& message, std::string_view argumentName)
		: Exception(message), _argumentName(argumentName) {}

	const std::string& ArgumentName() const { return _argumentName; }

private:
	std::string _argumentName;
};

class ArgumentNullException : public ArgumentException
{
public:
	using ArgumentException::ArgumentException;
};

class ArgumentOutOfRangeException : public ArgumentException
{
public:
	using ArgumentException::ArgumentException;
};

// The call is right, the moment is not: a rule of the object or of the game forbids it now.
class InvalidOperationException : public Exception
{
public:
	using Exception::Exception;
};

class NotImplementedException : public Exception
{
public:
	using Exception::Exception;
};

// A lookup in the configuration found nothing.
class ConfigurationException : public Exception
{
public:
	using Exception::Exception;
};

class KeyNotFoundException : public Exception
{
public:
	using Exception::Exception;
};

class DuplicateKeyException : public Exception
{
public:
	using Exception::Exception;
};

class InvalidCastException : public Exception
{
public:
	using Exception::Exception;
};

// A text that isn't what it should be: a number, a date, a version.
class FormatException : public Exception
{
public:
	using Exception::Exception;
};

// A document that can't be written or read.
class SerializationException : public Exception
{
public:
	using Exception::Exception;
};

class TimeoutException : public Exception
{
public:
	using Exception::Exception;
};

// Raised inside a waiting task when its token is cancelled. Ends the task quietly unless someone catches it.
class CancelledException : public Exception
{
public:
	CancelledException() : Exception("The task was cancelled.") {}
};

} // namespace rooftop
