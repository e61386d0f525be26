#pragma once
#include "platform/display/Container.h"

/// How far a side's assist is ready, filling upwards.
class InsFzBar {
public:
    explicit InsFzBar(Container* ui);
    /// From 0 to 1.
    void setProcess(double process);

private:
    Node* barmc_;
    const double width_, height_;
};
