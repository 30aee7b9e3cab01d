find_program(CMAKE_CXX_COMPILER NAMES clang++-19 clang++ REQUIRED)
