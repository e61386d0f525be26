#pragma once
#include "pel/utils/Record.h"
#include "platform/core/Log.h"
#include <nlohmann/json.hpp>
#include <string>
#include <vector>

/// Moves values between typed records and the plain objects of the save file, field by field.
class PelUtils {
public:
    using Object = nlohmann::json;

    /// Copies what `obj` holds onto the fields of the same names. A name that the record lacks, and a value that its field
    /// cannot take, are skipped with a line in the trace.
    template <class Record> static void setValueByObject(Record& setter, const Object& obj)
    {
        if (!obj.is_object()) return;
        for (auto& [key, value] : obj.items()) {
            bool taken = false;
            eachField(setter, [&](std::string_view name, auto& field) { taken = taken || (name == key && read(value, field)); });
            if (!taken) trace("PelUtils.setValueByObject : \"" + key + "\" is left out");
        }
    }
    /// A plain object with one key for each field.
    template <class Record> static Object itemToObject(const Record& item)
    {
        Object object = Object::object();
        eachField(item, [&](std::string_view name, auto& field) { object[std::string(name)] = write(field); });
        return object;
    }

private:
    // Each answers false, and leaves the field as it is, when the value does not fit. Numbers may stand as text.
    static bool read(const Object& value, bool& field);
    static bool read(const Object& value, double& field);
    static bool read(const Object& value, int& field);
    static bool read(const Object& value, unsigned& field);
    static bool read(const Object& value, std::string& field);
    static bool read(const Object& value, std::vector<unsigned>& field);
    template <class Record> static bool read(const Object& value, Record& field)
        requires requires { Record::fields(); }
    {
        setValueByObject(field, value);
        return value.is_object();
    }

    template <class Value> static Object write(const Value& field)
    {
        if constexpr (requires { Value::fields(); }) return itemToObject(field);
        else return field;
    }
};
