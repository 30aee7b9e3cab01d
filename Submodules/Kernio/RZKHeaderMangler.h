#pragma once

struct URLRequest;
class HTTPHeaders;

// Adds a service's headers to each request and reads its response headers. Called from any thread.
class RZKHeaderMangler
{
public:
    virtual ~RZKHeaderMangler() = default;
    virtual void mangleRequestHeaders(URLRequest &request) = 0;
    virtual void parseResponseHeaders(const HTTPHeaders &headers) = 0;
};
