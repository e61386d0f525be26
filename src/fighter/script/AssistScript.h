#pragma once
#include "fighter/ctrler/AssisiterCtrler.h"
#include "fighter/script/HandleSetters.h"
#include "fighter/script/MovieScript.h"
#include "fighter/script/ScriptRef.h"

/// The root of an assist's movie: from frame 2 on it is the whole appearance.
class AssistScript : public MovieScript, public SetsAssistCtrler {
public:
    /// Names its blows with `assist().defineAction`.
    virtual void define() = 0;
    /// Throws ScriptError before it is handed over.
    AssisiterCtrler& assist() const { return *ScriptRef(assist_); }

    void setAssistCtrler(AssisiterCtrler* handle) override
    {
        assist_ = handle;
        if (handle) define();
    }

private:
    AssisiterCtrler* assist_ = nullptr;
};
