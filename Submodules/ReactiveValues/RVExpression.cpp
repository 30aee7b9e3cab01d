/*
 * Builds a new expression for each operator: ! maps its operand, while && and || pass both
 * operands to RV as a list.
 */
#include "ReactiveValues/RVExpression.h"

#include "ReactiveValues/RV.h"

RVExpression<bool> operator!(const RVExpression<bool> &expression)
{
    return expression.map(std::logical_not());
}

RVExpression<bool> operator&&(const RVExpression<bool> &first, const RVExpression<bool> &second)
{
    return RV::allOf({first, second});
}

RVExpression<bool> operator||(const RVExpression<bool> &first, const RVExpression<bool> &second)
{
    return RV::anyOf({first, second});
}
