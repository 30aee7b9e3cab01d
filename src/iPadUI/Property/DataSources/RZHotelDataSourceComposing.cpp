/*
 * Reports a state change without a matching transition to the event log and answers with a null
 * string.
 */
#include "iPadUI/Property/DataSources/RZHotelDataSourceComposing.h"

#include "Core/Tracking/EventLog.h"
#include "DataSources/RZComposedDataSource.h"
#include "Platform/Foundation/TypeName.h"

template <class Base>
QString HotelPageDataSource<Base>::missingTransitionFromState(const QString &state, const QString &toState)
{
    // If either state is null, the event is sent without details.
    QVariantMap data;
    if (!state.isNull() && !toState.isNull())
        data = {{"fromState", state}, {"toState", toState}, {"dataSource", typeName(typeid(*this))}};
    EventLog::skrell("missingTransitionFromState", SkrellType::Error, data);
    return {};
}

// The template's body is visible only here, so another base needs a line of its own or it won't
// link.
template class HotelPageDataSource<RZDataSource>;
template class HotelPageDataSource<RZComposedDataSource>;
