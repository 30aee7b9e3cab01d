#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/URLLoading/TestServer.h"

// Starts an asynchronous call, which must pass on the completion that it is given, and waits for its error. Fails if
// the call completes twice.
template <class Call>
Error errorOf(Call call)
{
    // Shared, because a call that times out here may still complete.
    const auto result = std::make_shared<std::optional<Error>>();
    const auto completion = [result](const auto &...arguments) {
        EXPECT_FALSE(result->has_value()) << "completed twice";
        *result = std::get<sizeof...(arguments) - 1>(std::tie(arguments...));
    };
    const auto wait = [&] {
        EXPECT_TRUE(waitFor([&] { return result->has_value(); }));
        return result->value_or(Error());
    };
    if constexpr (std::is_void_v<decltype(call(completion))>) {
        call(completion);
        return wait();
    } else {
        const auto handle = call(completion);
        return wait();
    }
}
