#pragma once
#include <string_view>
#include <tuple>

/// A public field of a record, known by its name. A record lists its fields:
///     static constexpr auto fields() { return std::tuple(Field{"up", &KeyConfigVO::up}, Field{"down", &KeyConfigVO::down}); }
template <class Record, class Value> struct Field {
    std::string_view name;
    Value Record::*member;
};

/// Calls `call(name, value)` for every field of the record.
template <class Record, class Call> void eachField(Record& record, Call call)
{
    std::apply([&](auto... field) { (call(field.name, record.*field.member), ...); }, std::remove_const_t<Record>::fields());
}
