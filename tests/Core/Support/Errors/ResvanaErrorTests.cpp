/*
 * Checks how errors are named and how they are sorted into network faults, server faults and
 * refusals of a request. Domain and code count together: the same number can mean something in one
 * domain and nothing in another. The tests are tables of errors with the expected answer, so a new
 * code needs just one more row.
 */
#include "Core/Support/Errors/ResvanaError.h"

#include <gtest/gtest.h>

TEST(ResvanaErrorTests, EveryErrorHasAnEnglishName)
{
    struct Case
    {
        const char *domain;
        int code;
        const char *name;
    };
    // Both Resvana domains share the name for 1009. A code without a name gets a text that carries
    // its number, such as 1005 or -998.
    const Case cases[] = {
        {"RPCError", 1009, "RPCErrorCodeAuthTokenInvalid"},
        {"ResvanaErrorDomain", 1009, "RPCErrorCodeAuthTokenInvalid"},
        {"ResvanaErrorDomain", 1005, "Unknown Resvana error (1005)"},
        {"NSURLErrorDomain", -1022, "NSURLErrorAppTransportSecurityRequiresSecureConnection"},
        {"NSURLErrorDomain", -998, "Unknown URL error (-998)"},
        {"NSCocoaErrorDomain", 3840, "NSPropertyListReadCorruptError"},
        {"MKErrorDomain", 4, "MKErrorPlacemarkNotFound"},
        {"WebViewDomain", 102, "Frame load interrupted"},
    };
    // Each error carries the same message, which shows that just the WebViewDomain row takes its
    // name from it.
    for (const Case &one : cases)
        EXPECT_EQ(englishDescription(Error(one.domain, one.code, {{"message", "Frame load interrupted"}})), one.name);
}

TEST(ResvanaErrorTests, ClassifiesURLErrors)
{
    enum Family { Network, Server, Neither };
    // Neighbours can differ: -1200 counts as network but -1201 as server, while -1000 and -3000
    // are neither.
    const std::pair<int, Family> cases[] = {{-999, Network}, {-1009, Network}, {-1200, Network}, {-1201, Server},
                                            {-1011, Server}, {-1206, Server},  {-1000, Neither}, {-3000, Neither}};
    for (const auto &[code, family] : cases) {
        const Error error("NSURLErrorDomain", code);
        EXPECT_EQ(isNetworkError(error), family == Network) << code;
        EXPECT_EQ(isServerError(error), family == Server) << code;
        EXPECT_EQ(isNotConnectedToNetworkError(error), code == -1009) << code;
        EXPECT_FALSE(isNetworkError(Error("RPCError", code)));
    }
}

TEST(ResvanaErrorTests, OnlyAnswerAboutTheRequestIsRefusal)
{
    const auto fault = [](int code, const char *message = "no such reservation") {
        return Error(RPCErrorDomain, code, {{"message", message}});
    };
    EXPECT_TRUE(isServerRefusal(fault(1103)));
    // None of these says that the server judged the request itself: they stand for an empty error,
    // a timeout, a bad response, too many requests, an invalid token and an internal error.
    const Error others[] = {{},
                            Error("NSURLErrorDomain", -1001),
                            badResponseError(),
                            fault(RPCErrorCodeTooManyRequests),
                            fault(RPCErrorCodeTooManyParalellRequests),
                            fault(RPCErrorCodeAuthTokenInvalid),
                            fault(1000, "internal error")};
    for (const Error &error : others)
        EXPECT_FALSE(isServerRefusal(error)) << error.code();
}
