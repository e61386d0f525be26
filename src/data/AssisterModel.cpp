/*
 * Creates the one shared model on the first call and returns it afterwards.
 */
#include "data/AssisterModel.h"

AssisterModel& AssisterModel::I()
{
    static AssisterModel model;
    return model;
}
