/*
 * Both wrap a logic node and differ only in its flag: false for allOf, true for anyOf.
 */
#include "ReactiveValues/RV.h"

RVExpression<bool> RV::allOf(const QList<RVExpression<bool>> &inputs)
{
    return RVExpression<bool>(std::make_shared<RVLogicNode>(false, inputs));
}

RVExpression<bool> RV::anyOf(const QList<RVExpression<bool>> &inputs)
{
    return RVExpression<bool>(std::make_shared<RVLogicNode>(true, inputs));
}
