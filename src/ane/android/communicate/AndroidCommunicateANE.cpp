/*
 * Creates the one shared service on the first getInstance call; init() opens it.
 */
#include "ane/android/communicate/AndroidCommunicateANE.h"

AndroidCommunicateANE& AndroidCommunicateANE::getInstance()
{
    static AndroidCommunicateANE service;
    return service;
}
