#include "platform/Device.h"

int main()
{
    openDevice({.title = "HUNDRED BELLS"});
    runDevice();
    closeDevice();
}
