#pragma once

struct URLRequest;
class HTTPHeaders;

// Adds what a service wants to see at the head of each request, and reads what it sends back there. From any thread.
class RZKHeaderMangler
{
public:
    virtual ~RZKHeaderMangler() = default;
    virtual void mangleRequestHeaders(URLRequest &request) = 0;
    virtual void parseResponseHeaders(const HTTPHeaders &headers) = 0;
};
