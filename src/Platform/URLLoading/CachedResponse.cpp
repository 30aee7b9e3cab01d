/*
 * Compares a stored response's expiry time with the present and looks for a validator in its
 * headers.
 */
#include "Platform/URLLoading/CachedResponse.h"

#include "Platform/Foundation/Calendar.h"

bool CachedResponse::isFresh() const
{
    return Calendar::now() < freshUntil;
}

bool CachedResponse::canRevalidate() const
{
    return response.headers.contains(u"ETag") || response.headers.contains(u"Last-Modified");
}
