#pragma once
#include "pel/utils/Record.h"
#include "platform/core/Log.h"
#include <nlohmann/json.hpp>
#include <stdexcept>
#include <string>
#include <vector>

/// Moves values between typed records and the plain objects of the save file, field by field.
class RecordUtils {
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
    template <class Record> static std::vector<std::string> getItemVaribles(const Record& item)
    {
        std::vector<std::string> names;
        eachField(item, [&](std::string_view name, auto&) { names.emplace_back(name); });
        return names;
    }
    /// Copies the named fields, and answers `to`. Throws std::runtime_error for a name that the record lacks.
    template <class Record>
    static Record& cloneValue(Record& to, const Record& from, const std::vector<std::string>& keys)
    {
        for (const auto& key : keys) {
            bool found = false;
            const auto copy = [&](auto field) {
                if (field.name == key) to.*field.member = from.*field.member, found = true;
            };
            std::apply([&](auto... field) { (copy(field), ...); }, Record::fields());
            if (!found) throw std::runtime_error("There is no field " + key);
        }
        return to;
    }

    /// How many values of an object or a list say something: not false, 0, empty or missing.
    static int getObjLength(const Object& object);
    /// Lines of the form "name=value"; those that begin with "//" are left out.
    static Object readTextVariables(const std::string& text);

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
